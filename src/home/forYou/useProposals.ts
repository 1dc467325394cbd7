import { success, type Result } from '@/core/result';
import { marksTaken } from '@/following/marks';
import { useOnResume } from '@/navigation/useVisit';
import { usePersonalPages } from '@/session/personalPages';
import { useRefresh } from '@/ui/pageRefresh';

/**
 * What the house proposes to the client, going by what they follow and save. It is asked for anew at every
 * return to home. A block hides that could not be had, and the page says so.
 */
export function useProposals<Item>(
  ask: () => Promise<Result<readonly Item[]>>,
  idOf: (item: Item) => string,
) {
  const { items, isKnown, isVisitor, failed, refresh } = usePersonalPages(async () => {
    await marksTaken();
    const answer = await ask();
    return answer.ok ? success({ items: answer.value }) : answer;
  }, idOf);
  useRefresh(refresh, isKnown ? undefined : failed?.error);
  useOnResume(() => void refresh());
  return { items, refresh, loading: !isKnown && !isVisitor && !failed };
}
