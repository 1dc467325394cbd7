import { StyleSheet, View } from 'react-native';
import type { Estimates } from '@/api/auction';
import { getLotEstimate, isEstimateTold } from '@/auction/bidding';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

type LotEstimatesLabelProps = {
  estimates?: Estimates;
  currency?: string;
  showEstimatePrefix?: boolean;
};

const Text = ({ children }: { children: string }) => (
  <AppText font="BentonSansRegular" size={12} color={color.black80} style={styles.text}>
    {children}
  </AppText>
);

/** The estimate of a lot in a list. */
export function LotEstimatesLabel(props: LotEstimatesLabelProps) {
  const { estimates, currency = '', showEstimatePrefix = false } = props;
  if (estimates?.uponRequestOnly) return <Text>{StringConstants.estimateUponRequest()}</Text>;
  if (!estimates || !isEstimateTold(estimates)) return null;
  return (
    <View style={styles.row}>
      {showEstimatePrefix && <Text>{`${StringConstants.estimate()}: `}</Text>}
      <Text>{getLotEstimate(estimates, currency)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  text: { lineHeight: 16 },
});
