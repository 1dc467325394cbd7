import { StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { LiveRegion } from '@/ui/LiveRegion';
import { color } from '@/ui/theme';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';

/** No auction matches the filters. */
export const EmptyResponse = ({ clearFilters }: { clearFilters: () => void }) => (
  <LiveRegion
    role="status"
    text={`${StringConstants.noSearchResults()} ${StringConstants.clearFilterMessage()}`}
    style={styles.notice}
  >
    <HeadlineMedium16>{StringConstants.noSearchResults()}</HeadlineMedium16>
    <BodyRegular14 style={styles.text}>{StringConstants.clearFilterMessage()}</BodyRegular14>
    <PrimaryButton size="large" label={StringConstants.clearAllFilters()} onPress={clearFilters} />
  </LiveRegion>
);

/** The auctions could not be had. */
export const ErrorView = ({
  onPress,
  isRetrying,
}: {
  onPress: () => void;
  isRetrying: boolean;
}) => (
  <LiveRegion role="alert" text={StringConstants.unknownError()} style={styles.notice}>
    <BodyRegular14 style={styles.text}>{StringConstants.unknownError()}</BodyRegular14>
    <PrimaryButton
      size="large"
      label={StringConstants.retry()}
      loading={isRetrying}
      onPress={onPress}
    />
  </LiveRegion>
);

const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingVertical: 64, gap: 16 },
  text: { textAlign: 'center', maxWidth: 250, color: color.grey80 },
});
