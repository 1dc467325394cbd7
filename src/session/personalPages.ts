import { useEffect, useEffectEvent, useState } from 'react';
import { connectionLost } from '@/core/connectionLost';
import {
  requestFirstPage,
  requestNextPage,
  retryFailedPage,
  emptyPagedList,
  pageArrived,
  pageFailed,
  reset,
  type Page,
  type PagedList,
} from '@/core/pagedList';
import type { Result } from '@/core/result';
import { observable, useObservable, type Observable } from '@/core/stores/observable';
import { onResume } from '@/core/onResume';
import { useAutoRetry } from '@/ui/useAutoRetry';
import {
  getToken,
  hasToken,
  isRefreshPending,
  retryTokenRefresh,
  useClientState,
  useToken,
} from './authService';
import { signedOut } from './events';

export type PersonalPages<Item, Facts = unknown> = PagedList<Item, Facts> & {
  /** Of a visitor nothing is asked. */
  isVisitor: boolean;
  /**
   * Reads the list from its beginning; what is there stays meanwhile. Settles with the answer, and
   * tells whether there was one.
   */
  refresh: () => Promise<boolean>;
  /** As `refresh`, but with as many items as there are: what the client looks at keeps its place. */
  renew: () => Promise<boolean>;
  /** Renews what is there, unless that is under way or has failed: then it is asked for by itself. */
  freshen: () => Promise<boolean>;
  loadNext: () => Promise<void>;
  /** Asks once more for the page that has failed. */
  retry: () => Promise<void>;
};

/** Rivals go on: for so long an answer tells how the client stands. */
const validFor = 20_000;

/** What a list asks the house for. */
export type PageRequest = {
  /** Where the page begins; the first has none. */
  cursor?: string;
  /** So many items were there before: the first page brings them all again. */
  atLeast?: number;
  /** Items stand on the screen meanwhile. */
  isShown: boolean;
  /** It has failed before, and nobody has asked for another try. */
  isAutoRetry: boolean;
};

const withoutToken = { page: 'first', error: connectionLost() } as const;

/** Waits until the first page is no longer asked for. */
const firstPageOf = (list: Pick<Observable<PagedList<unknown>>, 'subscribe'>) =>
  new Promise<void>((resolve) => {
    const stop = list.subscribe(({ asking }) => {
      if (asking === 'first') return;
      stop();
      resolve();
    });
  });

/**
 * Follows a list that belongs to the client, page by page. What has failed is asked for again with
 * the next token, when the connection is back, and as long as the client looks at it. Where a filter
 * changes the question, the component takes the filter as its key.
 */
export function usePersonalPages<Item, Facts>(
  read: (request: PageRequest) => Promise<Result<Page<Item, Facts>>>,
  idOf: (item: Item) => string,
  /** Of several lists on a page, the client looks at one. */
  isChosen = true,
): PersonalPages<Item, Facts> {
  const token = useToken();
  const client = useClientState();
  const [kept] = useState(() => observable<PagedList<Item, Facts>>(emptyPagedList));
  const list = useObservable(kept);

  const ask = async (asking: PagedList<Item, Facts>, cursor?: string, atLeast?: number) => {
    // With the next token the list is read by itself.
    if (!hasToken()) {
      await retryTokenRefresh();
      return !isRefreshPending();
    }
    if (asking === kept.get()) return true;
    kept.set(asking);
    // How long its renewal takes tells nothing of the answer's age, nor of the house's silence.
    await getToken();
    // By the clock, which goes on while the device sleeps.
    const askedAt = Date.now();
    const answer = await read({
      cursor,
      atLeast,
      isShown: asking.items.length > 0,
      isAutoRetry: asking.failed !== undefined,
    });
    kept.set(
      answer.ok
        ? pageArrived(kept.get(), asking.request, { ...answer.value, askedAt }, idOf)
        : pageFailed(kept.get(), asking.request, answer.error),
    );
    return answer.ok;
  };
  const refresh = () => ask(requestFirstPage(kept.get()));
  const renew = () => ask(requestFirstPage(kept.get()), undefined, kept.get().items.length);
  const freshen = async () => {
    const { isKnown, asking, failed } = kept.get();
    return !isKnown || Boolean(asking ?? failed) || renew();
  };
  const loadNext = async () => {
    const { asking, isKnown } = kept.get();
    // A list tells of its end once, also while it is being renewed.
    if (asking === 'first' && isKnown) {
      await firstPageOf(kept);
      if (kept.get().failed) return;
    }
    await ask(requestNextPage(kept.get()), kept.get().next);
  };
  const retry = async () => {
    const { failed } = kept.get();
    if (failed?.page === 'next') await loadNext();
    else if (failed || !hasToken()) await renew();
  };

  const isAsked = list.isKnown || list.asking !== undefined || list.failed !== undefined;
  const start = useEffectEvent(refresh);
  useEffect(() => {
    if (token && !isAsked) void start();
  }, [token, isAsked]);

  const { askedAt = 0 } = list;
  const outdate = useEffectEvent(() => kept.set({ ...kept.get(), isStale: true }));
  useEffect(() => {
    if (!askedAt) return undefined;
    const timer = setTimeout(outdate, askedAt + validFor - Date.now());
    return () => clearTimeout(timer);
  }, [askedAt]);

  // No timer has run while the device slept.
  const wake = useEffectEvent(() => {
    if (askedAt && Date.now() - askedAt >= validFor) outdate();
  });
  useEffect(() => onResume(() => wake()), []);

  const retryNow = useEffectEvent(retry);
  useEffect(() => void retryNow(), [token]);
  useAutoRetry(isChosen ? list.failed : undefined, () => {
    const { failed, next, items } = kept.get();
    // The next token comes by itself, and brings the list.
    if (!hasToken()) return;
    if (failed?.page === 'next') void ask(retryFailedPage(kept.get()), next);
    else void ask(retryFailedPage(kept.get()), undefined, items.length);
  });
  useEffect(() => signedOut.subscribe(() => kept.set(reset(kept.get()))), [kept]);

  const isMute = client === 'without token';
  const failed = isMute && !list.failed ? withoutToken : list.failed;
  const isStale = isMute || list.isStale;
  return {
    ...list,
    // Nobody waits for a try that nobody has asked for.
    asking: list.failed ? undefined : list.asking,
    failed,
    isStale,
    isVisitor: client === 'visitor',
    refresh,
    renew,
    freshen,
    loadNext,
    retry,
  };
}
