import { envelope, list, text } from '@/api/codec';
import { configuration } from '@/core/settings/configuration';
import * as AppEnvironment from '@/core/settings/environment';
import { withTimeLimit } from '@/core/timeLimit';

/** How many follows the activity feed tells at a time, and how many such pages are read. */
const followingLimit = 100;
const mostPages = 10;

const limit = 30_000;
const followingPage = envelope({ results: list(envelope({ target_id: text })) });

type FeedUser = { id: string; token: string };

async function readPage({ id, token }: FeedUser, offset: number): Promise<string[]> {
  const query = new URLSearchParams({
    api_key: AppEnvironment.getGetStreamAPIkey() ?? '',
    limit: String(followingLimit),
    offset: String(offset),
  });
  const address = `${configuration.feedHost}/timeline_aggregated/${encodeURIComponent(id)}/following`;
  return withTimeLimit(limit, async (signal) => {
    const answer = await fetch(`${address}?${query}`, {
      headers: { Authorization: `Bearer ${token}` },
      signal,
    });
    if (!answer.ok) throw new Error(`The activity feed answered with ${answer.status}`);
    const { results } = followingPage.decode(await answer.json());
    return results.map(({ target_id }) => target_id.split(':').slice(0, 2).join(':'));
  });
}

/**
 * The topics whose feeds the client's own feed follows, as "creator:2001". It fails as a whole.
 */
export async function readFollowedTopicIds(user: FeedUser): Promise<string[]> {
  const ids: string[] = [];
  for (let page = 0; page < mostPages; page += 1) {
    const more = await readPage(user, page * followingLimit);
    ids.push(...more);
    if (more.length !== followingLimit) break;
  }
  return ids;
}
