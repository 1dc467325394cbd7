import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { Button } from '@/ui/buttons/Button';
import { AlertIcon } from '@/ui/icons';
import { retryMessage } from '@/ui/loading/retryMessage';

type EmptyDataWidgetProps = {
  title: string;
  subtitle?: string;
  icon: ReactElement;
  description: string;
  buttonText: string;
  onCTAPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A block of For You that has nothing to show: it says why, and what can be done about it. */
export const EmptyDataWidget = (props: EmptyDataWidgetProps) => (
  <View style={[styles.block, props.style]}>
    <BigSnippetTitle title={props.title} description={props.subtitle} style={styles.title} />
    <View testID={props.testID} style={styles.card}>
      <View style={styles.icon}>{props.icon}</View>
      <AppText size={14} color={ColorPalette.grey80} style={styles.text}>
        {props.description}
      </AppText>
      <Button
        title={props.buttonText}
        onPress={props.onCTAPress}
        style={{ paddingHorizontal: 24 }}
      />
    </View>
  </View>
);

type FailedBlockProps = Pick<EmptyDataWidgetProps, 'title' | 'subtitle' | 'style'> & {
  error: unknown;
  onRetry: () => void;
};

/** A block whose first load has failed. */
export const FailedBlock = ({ error, onRetry, ...block }: FailedBlockProps) => (
  <EmptyDataWidget
    {...block}
    icon={<AlertIcon />}
    description={retryMessage(error)}
    buttonText={StringConstants.retry()}
    onCTAPress={onRetry}
  />
);

const styles = StyleSheet.create({
  block: { marginHorizontal: 16 },
  title: { marginVertical: 16 },
  card: {
    alignItems: 'center',
    gap: 20,
    padding: 24,
    borderRadius: 10,
    backgroundColor: ColorPalette.white,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.12)',
  },
  icon: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.grey20,
  },
  text: { lineHeight: 20, textAlign: 'center' },
});
