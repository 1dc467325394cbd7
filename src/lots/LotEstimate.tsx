import { StyleSheet, View } from 'react-native';
import type { Estimates } from '@/api/auction';
import { getLotEstimate } from '@/auction/bidding';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { growing } from '@/ui/growing';
import { color } from '@/ui/theme';

type LotEstimateProps = {
  estimates: Pick<Estimates, 'low' | 'high' | 'uponRequestOnly'>;
  lotSold?: boolean;
  salePrice?: number;
  currency?: string;
  showPrefix?: boolean;
  fontSize?: number;
};

/** What a lot fetched or, before it is sold, what it is expected to fetch. */
export function LotEstimate(props: LotEstimateProps) {
  const { estimates, salePrice, currency = '', showPrefix = false, fontSize = 12 } = props;
  if (props.lotSold && salePrice) {
    return (
      <AppText smallText testID="Lot estimate">
        {`${StringConstants.sold()} ${formatAmount(salePrice)} ${currency}`}
      </AppText>
    );
  }
  if (estimates.uponRequestOnly) {
    return <AppText size={fontSize}>{StringConstants.estimateUponRequest()}</AppText>;
  }
  if (!((estimates.low ?? 0) > 0 && (estimates.high ?? 0) > 0)) return null;
  return (
    <View style={styles.row}>
      {showPrefix && (
        <AppText size={fontSize} color={color.black90}>
          {`${StringConstants.estimate()}:`}
        </AppText>
      )}
      <View style={styles.end}>
        <AppText size={fontSize} color={color.black90}>
          {getLotEstimate(estimates, currency)}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  end: { ...growing, flexDirection: 'row', justifyContent: 'flex-end' },
});
