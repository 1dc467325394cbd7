import { dateText } from '../dates';
import { notFound, routes, type Handler } from '../http';
import { feedGroups } from '../seed/topics';

/** The feeds that a client's own feed follows, as the activity-feed service lists them. */
const following: Handler = ({ house, request, url, params }) => {
  const token = request.headers.get('authorization')?.replace(/^Bearer /i, '') ?? '';
  const client = house.identity.clientOfFeedToken(token);
  if (!client) return Response.json({ detail: 'The feed token is not valid' }, { status: 401 });
  if (client.tarnelId !== params.userId) return notFound();
  const limit = Number(url.searchParams.get('limit') ?? 25);
  const offset = Number(url.searchParams.get('offset') ?? 0);
  return Response.json({
    results: client.follows.slice(offset, offset + limit).map(({ type, id, at }) => ({
      feed_id: `timeline_aggregated:${client.tarnelId}`,
      target_id: `${feedGroups[type]}:${id}`,
      created_at: dateText(at),
    })),
  });
};

export const feed = routes({ 'GET /timeline_aggregated/:userId/following': following });
