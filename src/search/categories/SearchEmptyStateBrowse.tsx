/*
 * Owns the category query for the browse block and chooses between an error with a retry and the
 * rows. The snippet draws nothing for a failed answer, so the failure has to be caught here. While
 * the query loads, the snippet shows its own skeleton.
 */
import { ScrollView } from 'react-native';
import { TopicInteractionLocation } from '@/analytics/enums';
import { useScrollReference } from '@/navigation/scrollReference';
import { useOnResume } from '@/navigation/useVisit';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { BrowseByCategorySnippet, useSnippetCategories } from './BrowseByCategorySnippet';

/** What the Search screen shows as long as nothing is searched for. */
export function SearchEmptyStateBrowse({ screenId }: { screenId: string }) {
  const data = useSnippetCategories();
  // Only a failed answer is fetched again on resume; one that is loading or ready is left alone.
  useOnResume(() => {
    if (data.state === 'failed') void data.reload();
  });
  return (
    <ScrollView
      ref={useScrollReference(screenId)}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingTop: 24 }}
    >
      {data.state === 'failed' ? (
        <FailedToLoad error={data.error} onRetry={() => void data.reload()} />
      ) : (
        <BrowseByCategorySnippet
          data={data}
          screenId={screenId}
          topicInteractionLocation={TopicInteractionLocation.SEARCH_EMPTY_STATE}
        />
      )}
    </ScrollView>
  );
}
