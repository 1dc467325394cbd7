import { useEffect, useState } from 'react';
import { formatDuration } from '@/core/utilities';
import { AppText } from '@/ui/AppText';
import { colorToText } from '@/ui/theme';
import { getViewModel, type TimerInputs } from './auctionCountdown';

/** The state of an auction in one line, counting down in its last day. */
export const AuctionTimer = (props: TimerInputs) => (
  // Counts from the moment at which it is told something new.
  <Timer
    key={JSON.stringify([
      props.auctionState,
      props.auctionDates,
      props.currentSession !== undefined,
      props.nextSession?.sessionDate,
    ])}
    {...props}
  />
);

function Timer(props: TimerInputs) {
  const [now, setNow] = useState(Date.now);
  const shown = getViewModel(
    props.auctionType,
    props.auctionState,
    props.auctionDates,
    props.currentSession,
    props.nextSession,
    now,
  );
  const isCounting = shown?.dateInMs !== undefined;
  useEffect(() => {
    if (!isCounting) return;
    const ticking = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(ticking);
  }, [isCounting]);

  if (!shown) return null;
  return (
    <AppText font={isCounting ? 'MuliBold' : 'BentonSansMedium'} color={colorToText(shown.color)}>
      {shown.dateInMs === undefined
        ? shown.text
        : `${formatDuration(shown.dateInMs)} ${shown.text}`}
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
