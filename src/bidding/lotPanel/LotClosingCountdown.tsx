import { View } from 'react-native';
import type { Lot } from '@/api/auction';
import { useClock } from '@/core/useClock';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { MovingView } from '@/ui/layers/MovingView';
import { color } from '@/ui/theme';
import { formatDuration, getClosingTimeDuration, isLotInClosingState } from '@/utils';
import { LotClosingProgressBar } from './LotClosingProgressBar';

const fadingIn = { animationName: { from: { opacity: 0 } }, animationDuration: 200 } as const;

const Notice = ({ text }: { text: string }) => (
  <MovingView style={fadingIn}>
    <AppText xSmallText font="BentonSansBold" color={color.rustyRed}>
      {text}
    </AppText>
  </MovingView>
);

type LotClosingCountdownProps = { closingTime?: string; lotState: Lot['state'] };

/**
 * The last minute of a lot in a list, or all the time by which late bids have extended it. The house
 * says when a lot is closed, which may be some seconds before or after the end of the countdown.
 */
export function LotClosingCountdown({ closingTime, lotState }: LotClosingCountdownProps) {
  const isClosed = lotState === 'Closed';
  const now = useClock(1000, !isClosed);
  if (isClosed) return <Notice text={StringConstants.closed()} />;
  const isExtended = lotState === 'Extended';
  const timeLeft = getClosingTimeDuration(closingTime, now);
  const isOverdue = closingTime !== undefined && timeLeft === 0;
  if (!isExtended && !isOverdue && !isLotInClosingState(closingTime, now)) return null;
  if (timeLeft <= 1000) return <Notice text={StringConstants.lotClosing()} />;
  return (
    <View style={{ alignItems: 'flex-end' }}>
      <MovingView style={fadingIn}>
        <AppText size={10} font="BentonSansBold" color={color.rustyRed}>
          {isExtended ? `${StringConstants.extended()} ` : ''}
          {formatDuration(timeLeft)}
        </AppText>
      </MovingView>
      {closingTime && (
        <LotClosingProgressBar closingTime={closingTime} isBiddingExtended={isExtended} />
      )}
    </View>
  );
}
