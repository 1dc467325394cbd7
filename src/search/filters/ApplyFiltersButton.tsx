/*
 * Draws the button that applies the filters, labelled with the number of results to expect. The
 * count comes from the shared search unless the caller gives its own, and a timer keeps short
 * searches from showing the loading state.
 */
import { useEffect, useState } from 'react';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { useSearchRoot } from '../SearchRoot';

/** A search counts as slow after so many milliseconds. */
const stallDelay = 200;

function useStalled(searching: boolean): boolean {
  const [isStalled, setStalled] = useState(false);
  // The cleanup runs when `searching` changes or the button unmounts. A search of 150 ms ends
  // before the timer fires; one of 500 ms counts as stalled for its last 300.
  useEffect(() => {
    if (!searching) return;
    const timer = setTimeout(() => setStalled(true), stallDelay);
    return () => {
      clearTimeout(timer);
      setStalled(false);
    };
  }, [searching]);
  return isStalled;
}

type ApplyFiltersButtonProps = {
  onPress: () => void;
  /** Takes the place of the search's number of results. */
  customHits?: number;
  extraLoading?: boolean;
};

export function ApplyFiltersButton(props: ApplyFiltersButtonProps) {
  const { results, searching } = useSearchRoot();
  const isStalled = useStalled(searching);
  // A custom count of 0 is kept, since only null or undefined falls through to the search's own
  // number.
  const count = props.customHits ?? results?.nbHits;
  return (
    <PrimaryButton
      size="large"
      loading={props.extraLoading || isStalled || (searching && !results)}
      label={
        count === undefined
          ? StringConstants.showResults()
          : count === 1
            ? StringConstants.showOneResult()
            : StringConstants.showNumberOfResults({ numberOfResults: formatAmount(count) })
      }
      onPress={props.onPress}
    />
  );
}
