import { useEffect, useState } from 'react';
import { ColorPalette } from '@/core/colors';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { useSearchRoot } from '@/search/SearchRoot';
import { refined } from '@/search/searchState';
import { SearchInput } from '@/ui/fields/SearchInput';

const typingPause = 200;

/** Searches for what has been typed as soon as the typing pauses. */
export function AuctionLotSearchBox({ onFocus }: { onFocus?: () => void }) {
  const { searchState, setSearchState } = useSearchRoot();
  const { query = '' } = searchState;
  const [text, setText] = useState(query);
  const [searched, setSearched] = useState(query);
  if (searched !== query) {
    setSearched(query);
    // Cleared elsewhere.
    if (query === '') setText('');
  }

  useEffect(() => {
    const timer = setTimeout(
      () =>
        setSearchState((state) =>
          (state.query ?? '') === text ? state : refined(state, { query: text }),
        ),
      typingPause,
    );
    return () => clearTimeout(timer);
  }, [text, setSearchState]);

  return (
    <SearchInput
      testID="auction-lot-search"
      value={text}
      placeholder={StringConstants.searchLotPlaceholder()}
      returnKeyType="search"
      hideCancel
      backgroundColor={ColorPalette.white96}
      onFocus={onFocus}
      onChangeText={(next) => {
        addActionBreadcrumb('auction', 'Changed auction search query', { query: next });
        setText(next);
      }}
      onClear={() => {
        setText('');
        setSearchState((state) => refined(state, { query: '' }));
      }}
    />
  );
}
