import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CurrencyRates, Estimates } from '@/api/auction';
import { getLotEstimate, isEstimateTold } from '@/auction/bidding';
import { useObservable } from '@/core/stores/observable';
import { currencyForConversion, getConvertedEstimates } from '@/localisation/currency';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

type EstimateRangeProps = {
  estimates?: Omit<Estimates, '__typename'>;
  currency?: string;
  currencyRates?: CurrencyRates;
  showEstimatePrefix?: boolean;
  textColor?: string;
  /** The lot's symbols. */
  children?: ReactNode;
};

/** What the house expects a lot to fetch, also in the currency that the client has chosen. */
export function EstimateRange(props: EstimateRangeProps) {
  const {
    estimates,
    currency,
    currencyRates,
    showEstimatePrefix = false,
    textColor,
    children,
  } = props;
  const chosen = useObservable(currencyForConversion);
  if (estimates?.uponRequestOnly) {
    return (
      <View style={styles.uponRequest}>
        <AppText font="BentonSansRegular" color={textColor}>
          {StringConstants.estimateUponRequest()}
        </AppText>
        {children && <View style={styles.symbolsAfter}>{children}</View>}
      </View>
    );
  }
  if (!estimates || !isEstimateTold(estimates)) return null;

  const isConverted = chosen !== undefined && chosen !== (currency ?? 'USD');
  const converted =
    isConverted && currencyRates ? getConvertedEstimates(estimates, currencyRates) : undefined;
  return (
    <View>
      <View style={styles.range}>
        {showEstimatePrefix && (
          <AppText font="BentonSansRegular">{`${StringConstants.estimate()}: `}</AppText>
        )}
        <View style={styles.amounts}>
          {children && <View style={styles.symbols}>{children}</View>}
          <AppText font="BentonSansRegular" color={textColor}>
            {getLotEstimate(estimates, currency ?? '')}
          </AppText>
        </View>
      </View>
      {converted && chosen && (
        <AppText font="BentonSansRegular" color={color.grey70} style={styles.converted}>
          {getLotEstimate(converted, chosen)}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  uponRequest: { flexDirection: 'row' },
  symbolsAfter: { marginLeft: 8, bottom: 4 },
  range: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  // Above the end of the converted amounts, which may be longer.
  amounts: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  symbols: { marginRight: 4, bottom: 4 },
  converted: { marginTop: 4, textAlign: 'right' },
});
