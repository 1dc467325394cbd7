import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { SearchInitiationSource } from '@/analytics/enums';
import { searchInitiated } from '@/analytics/searchAnalytics';
import { StringConstants } from '@/localisation/stringConstants';
import { CloseSmall24 } from '@/ui/iconSet';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, BodyRegular16, HeadlineMedium16 } from '@/ui/typography';
import { searchPlace } from './SearchBox';
import { clearHistory, deleteHistoryTerm } from './searchHistory';

type SearchHistoryListProps = { history: string[]; search: (term: string) => void };

/** What was searched for last, to search for it again. */
export const SearchHistoryList = ({ history, search }: SearchHistoryListProps) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    automaticallyAdjustKeyboardInsets
    contentContainerStyle={styles.list}
  >
    <View style={styles.row}>
      <HeadlineMedium16 role="heading">{StringConstants.previousSearches()}</HeadlineMedium16>
      <Touchable
        keepsFocus
        hitSlop={12}
        accessibilityLabel={StringConstants.clearAllSearchAccessibilityLabel()}
        onPress={clearHistory}
      >
        <BodyRegular14 style={styles.link}>{StringConstants.clearAll()}</BodyRegular14>
      </Touchable>
    </View>
    {history.map((term) => (
      <SearchHistoryItem key={term} term={term} search={search} />
    ))}
  </ScrollView>
);

const SearchHistoryItem = ({ term, search }: { term: string; search: (term: string) => void }) => (
  <View style={styles.row}>
    <Touchable
      keepsFocus
      style={styles.term}
      accessibilityLabel={`${StringConstants.searchAgainAccessibilityLabel()}: ${term}`}
      onPress={() => {
        searchInitiated({ ...searchPlace, source: SearchInitiationSource.history });
        search(term);
        Keyboard.dismiss();
      }}
    >
      <BodyRegular16 numberOfLines={1}>{term}</BodyRegular16>
    </Touchable>
    <Touchable
      keepsFocus
      hitSlop={12}
      accessibilityLabel={StringConstants.deleteHistoryAccessibilityLabel()}
      onPress={() => deleteHistoryTerm(term)}
    >
      <CloseSmall24 color={color.grey80} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
  },
  link: { textDecorationLine: 'underline' },
  term: { flex: 1, paddingVertical: 14 },
});
