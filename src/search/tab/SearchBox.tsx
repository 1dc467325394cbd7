import { useEffect, useEffectEvent, useState } from 'react';
import type { BlurEvent } from 'react-native';
import { SearchInitiationSource } from '@/analytics/enums';
import { searchInitiated, searchInputActivated } from '@/analytics/searchAnalytics';
import { StringConstants } from '@/localisation/stringConstants';
import { SearchInput } from '@/ui/fields/SearchInput';
import { useIsInView } from '@/ui/layers/pageInView';
import { useSearchRoot } from '../SearchRoot';
import { refined, withoutCleared } from '../searchState';
import { addHistoryTerm } from './searchHistory';

const typingPause = 200;

/** Where analytics say that the box and its last terms are. */
export const searchPlace = { pagename: '', tabname: 'Search' };

type SearchBoxProps = {
  onFocus: () => void;
  onBlur: (event: BlurEvent) => void;
  onCancelSearch: () => void;
  /** Whether there is something to cancel while nobody types. */
  showCancel: boolean;
  /** The screen was pushed: its box has a way back in place of Cancel. */
  cancelIsDismiss: boolean;
};

/** Searches for what has been typed as soon as the typing pauses. */
export function SearchBox({ onFocus, onBlur, onCancelSearch, ...props }: SearchBoxProps) {
  const { searchState, setSearchState } = useSearchRoot();
  const { query = '' } = searchState;
  /** What has been typed but not searched for yet. A query that is set elsewhere takes its place. */
  const [typed, setTyped] = useState<string>();
  const [shownQuery, setShownQuery] = useState(query);
  if (shownQuery !== query) {
    setShownQuery(query);
    setTyped(undefined);
  }

  const isInView = useIsInView();

  const search = (text: string) =>
    setSearchState((state) => {
      if (state.query === text) return state;
      const next = refined(state, { query: text });
      // Else a filter that was taken back would now find all that there is. Categories begin with some.
      const isOver = text === '' && !props.cancelIsDismiss;
      return isOver ? { ...next, refinementList: withoutCleared(state) } : next;
    });
  const searchForTyped = useEffectEvent((text: string) => {
    setTyped(undefined);
    if (text.length === 1 && query === '') {
      searchInitiated({ ...searchPlace, source: SearchInitiationSource.search_bar });
    }
    search(text);
  });
  useEffect(() => {
    if (typed === undefined || !isInView) return;
    const timer = setTimeout(() => searchForTyped(typed), typingPause);
    return () => clearTimeout(timer);
  }, [typed, isInView]);

  const remember = () => addHistoryTerm(typed ?? query);

  return (
    <SearchInput
      testID="search"
      value={typed ?? query}
      placeholder={StringConstants.searchBoxPlaceholder()}
      returnKeyType="search"
      underlineColorAndroid="transparent"
      fixedCancel={props.showCancel}
      cancelIsDismiss={props.cancelIsDismiss}
      onChangeText={setTyped}
      // The field may keep the focus.
      onSubmitEditing={remember}
      onFocus={() => {
        searchInputActivated(searchPlace);
        onFocus();
      }}
      onBlur={(event) => {
        remember();
        onBlur(event);
      }}
      onClear={() => {
        addHistoryTerm(query);
        setTyped(undefined);
        search('');
      }}
      onCancel={() => {
        addHistoryTerm(query);
        setTyped(undefined);
        onCancelSearch();
      }}
    />
  );
}
