import { Image, StyleSheet, View } from 'react-native';
import type { Estimates } from '@/api/auction';
import { getLotEstimate } from '@/auction/bidding';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { growing } from '@/ui/growing';
import { color } from '@/ui/theme';
import { LotSymbols } from './LotSymbols';

type LotEstimateProps = {
  estimates: Pick<Estimates, 'low' | 'high' | 'uponRequestOnly'>;
  lotSold?: boolean;
  salePrice?: number;
  currency?: string;
  /** Ids for a lot of the house's own platform, else addresses of icons. */
  lotSymbols?: readonly string[];
  isTimedLot?: boolean;
  showPrefix?: boolean;
  /** With a prefix, the symbols take the place of the amounts. */
  showLotSymbols?: boolean;
  fontSize?: number;
  textColor?: string;
};

/** What a lot fetched or, before it is sold, what it is expected to fetch. */
export function LotEstimate(props: LotEstimateProps) {
  const { estimates, salePrice, currency = '', lotSymbols = [], showPrefix = false } = props;
  const { fontSize = 12, textColor = color.black90 } = props;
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
  const hasSymbols = showPrefix && props.showLotSymbols && lotSymbols.length > 0;
  return (
    <View style={styles.row}>
      {showPrefix && (
        <AppText size={fontSize} color={textColor}>
          {`${StringConstants.estimate()}:`}
        </AppText>
      )}
      <View style={styles.end}>
        {!hasSymbols ? (
          <AppText size={fontSize} color={textColor}>
            {getLotEstimate(estimates, currency)}
          </AppText>
        ) : props.isTimedLot ? (
          <View style={{ bottom: 3 }}>
            <LotSymbols lotSymbols={lotSymbols} />
          </View>
        ) : (
          lotSymbols.map((uri) => <Image key={uri} source={{ uri }} style={styles.icon} />)
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  end: { ...growing, flexDirection: 'row', justifyContent: 'flex-end' },
  icon: { width: 8, height: 8 },
});
