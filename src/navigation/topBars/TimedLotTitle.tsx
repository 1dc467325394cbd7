import { StyleSheet, View } from 'react-native';
import { getLot } from '@/auction/bidding';
import { useOpenSale, useSale } from '@/auction/timedAuctionStore';
import { isAndroid, isTablet } from '@/core/devices';
import { textToUpperCase } from '@/core/textTools';
import { useClock } from '@/core/useClock';
import { AppText } from '@/ui/AppText';
import { CountDownTimer } from '@/ui/CountDownTimer';
import { color } from '@/ui/theme';
import { lotStatus, type LotStatus } from './lotStatus';

type LotTitleProps = { title: string; useLightText?: boolean; status?: LotStatus };

/** The title of a lot's page, over what its sale says of the time. */
export function LotTitle({ title, useLightText = false, status }: LotTitleProps) {
  const ink = useLightText ? color.white : color.black90;
  return (
    <View style={[styles.block, status && styles.withStatus]}>
      <AppText
        role="heading"
        numberOfLines={1}
        font={isAndroid ? 'BentonSansRegular' : 'BentonSansMedium'}
        size={isTablet && !status ? 20 : 18}
        color={ink}
        style={styles.title}
      >
        {title}
      </AppText>
      {status?.kind === 'countdown' ? (
        <CountDownTimer
          countDownDate={status.to}
          label={textToUpperCase(status.label)}
          fallback={textToUpperCase(status.fallback)}
          fontSize={10}
          countDownColor={useLightText ? 'White' : 'RustyRed'}
          labelColor={useLightText ? 'White' : 'Black90'}
        />
      ) : null}
      {status?.kind === 'text' ? (
        <View style={styles.line}>
          <AppText font="BentonSansBold" size={10} color={ink}>
            {textToUpperCase(status.first)}
          </AppText>
          {status.second ? (
            <AppText font="BentonSansRegular" size={10} color={ink}>
              {textToUpperCase(status.second)}
            </AppText>
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

type TimedLotTitleProps = LotTitleProps & { auctionId: string; lotId: string; componentId: string };

/** Follows the sale room. */
export function TimedLotTitle({ auctionId, lotId, componentId, ...title }: TimedLotTitleProps) {
  useOpenSale(auctionId, componentId);
  const sale = useSale(auctionId, (state) => state.auction);
  const lot = sale && getLot(sale, lotId);
  const now = useClock(60_000);
  return <LotTitle {...title} status={sale && lot && lotStatus(sale, lot, now)} />;
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center' },
  withStatus: { maxWidth: isAndroid ? 200 : 180 },
  title: { lineHeight: 26 },
  line: { flexDirection: 'row', gap: 2 },
});
