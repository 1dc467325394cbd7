import { StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '../AppText';
import { LiveRegion } from '../LiveRegion';
import { color } from '../theme';
import { Touchable } from '../Touchable';

type Props = {
  message: string;
  onRetry: () => void;
  /** The way out of a screen that has no bar of its own. */
  onClose?: () => void;
  testID?: string;
};

/** Covers what failed, says why and offers another try. */
export const RetryOverlay = ({ message, onRetry, onClose, testID }: Props) => (
  <LiveRegion role="alert" text={message} style={styles.layer} testID={testID}>
    <AppText h4 color={color.navy100} style={styles.message}>
      {message}
    </AppText>
    <Touchable style={styles.button} onPress={onRetry}>
      <AppText color={color.navy100}>{StringConstants.retry()}</AppText>
    </Touchable>
    {onClose ? (
      <Touchable onPress={onClose} hitSlop={12}>
        <AppText color={color.navy100}>{StringConstants.close()}</AppText>
      </Touchable>
    ) : null}
  </LiveRegion>
);

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    backgroundColor: color.white,
  },
  message: { textAlign: 'center' },
  button: {
    paddingVertical: 12,
    paddingHorizontal: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.navy100,
  },
});
