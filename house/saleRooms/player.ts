import { readFile } from 'node:fs/promises';

import { projectFile } from '../files';
import { notFound, routes, type Handler } from '../http';
import type { Store } from '../store/store';
import type { Auction } from '../store/types';
import { currentBid, lotOnBlock } from './book';

/** The sale whose camera a player page names; of several runs of a sale the one that is live. */
function streamedAuction(store: Store, query: URLSearchParams): Auction | undefined {
  const [streamId, dalsId] = [query.get('channelId'), query.get('stream_id')];
  const auctions = [...store.auctions.values()].filter(({ liveStream, sessions }) =>
    [liveStream, ...sessions.map((session) => session.liveStream)].some(
      (stream) => stream && (stream.streamId === streamId || (dalsId && stream.dalsId === dalsId)),
    ),
  );
  return auctions.find(({ state }) => state === 'Live') ?? auctions.at(-1);
}

const scene: Handler = ({ house, url }) => {
  const auction = streamedAuction(house.store, url.searchParams);
  if (!auction) return notFound();
  const lot = lotOnBlock(auction);
  return Response.json({
    auctionId: auction.id,
    title: auction.title,
    currency: auction.currency,
    lot: lot && { id: lot.id, nr: lot.nr, currentBid: currentBid(lot) },
  });
};

const file =
  (name: string, type: string): Handler =>
  async () =>
    new Response(await readFile(projectFile('house/saleRooms/player', name)), {
      headers: { 'content-type': `${type}; charset=utf-8` },
    });

const player = file('player.html', 'text/html');

/** The two pages that show a sale room's camera, each under the address of its provider. */
export const stream = routes({
  'GET /': player,
  'GET /en/buy/auction/applivestream': player,
  'GET /scene': scene,
  'GET /player.css': file('player.css', 'text/css'),
  'GET /player.js': file('player.js', 'text/javascript'),
});
