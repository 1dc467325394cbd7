import { useClock } from '@/core/useClock';
import { AppText } from '@/ui/AppText';
import { colorToText } from '@/ui/theme';
import { formatDuration } from '@/utils';
import { getViewModel, type TimerInputs } from './auctionCountdown';

/** The state of an auction in one line, counting down in its last day. */
export function AuctionTimer(props: TimerInputs) {
  const now = useClock();
  const shown = getViewModel(
    props.auctionType,
    props.auctionState,
    props.auctionDates,
    props.currentSession,
    props.nextSession,
    now,
  );
  if (!shown) return null;
  const { color, text, dateInMs } = shown;
  return (
    <AppText
      font={dateInMs === undefined ? 'BentonSansMedium' : 'MuliBold'}
      color={colorToText(color)}
    >
      {dateInMs === undefined ? text : `${formatDuration(dateInMs)} ${text}`}
    </AppText>
  );
}

/** The timer of an auction of which not everything may be known. */
export const OptionalAuctionTimer = ({
  auctionType,
  auctionState,
  auctionDates,
}: Partial<Pick<TimerInputs, 'auctionType' | 'auctionState' | 'auctionDates'>>) =>
  auctionType && auctionState && auctionDates ? (
    <AuctionTimer
      auctionType={auctionType}
      auctionState={auctionState}
      auctionDates={auctionDates}
    />
  ) : null;
