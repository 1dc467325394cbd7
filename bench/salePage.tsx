// Runs in the browser: a sale that is fed frames by hand, and a page that draws its lots.
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import { AuctionQuery } from '@/api/auction';
import { getBidStatusTextAndColorJs, getLotBidState } from '@/auction/bidding';
import type { SaleServices } from '@/auction/sale';
import { createTimedAuctionStore } from '@/auction/timedAuctionStore';
import { success } from '@/core/result';
import { formatAmount } from '@/core/utilities';

const auctionId = 'sale';
const socket = { OPEN: 1, readyState: 1, send() {}, close() {} } as unknown as WebSocket;
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const nextFrame = () => new Promise(requestAnimationFrame);

let answer: unknown;
const store = createTimedAuctionStore({
  getToken: async () => undefined,
  openSocket: () => socket,
  run: (async () => success(AuctionQuery.parse(answer))) as unknown as SaleServices['run'],
});
const say = (frame: string) => socket.onmessage?.({ data: frame } as MessageEvent);

/** A bid on any lot, as the house would tell it. */
function bidFrame(nr: number, lots: number): string {
  const { lotId } = store.getAuction(auctionId)!.lots[(nr * 7919) % lots]!;
  return JSON.stringify({
    data: {
      auction: {
        __typename: 'BidOnLotEvent',
        auctionId,
        lotId,
        seqNr: nr,
        paddleId: '17',
        currentBid: 1000 + nr * 50,
        numberOfBids: nr,
        highBid: null,
        reserveMet: true,
        timePlaced: '2030-01-01T00:00:00Z',
        myBid: false,
        effectOnUser: 'NoEffect',
      },
    },
  });
}

function Row({ index }: { index: number }) {
  const lot = store.useSale(auctionId, ({ auction }) => auction!.lots[index]!);
  const code = getLotBidState({ state: 'Opened', absenteeBiddingEnabled: false }, lot);
  const [status, color] = getBidStatusTextAndColorJs(
    { code, isBidAhead: false },
    { auctionType: 'Timed', metadata: [] },
    lot,
  );
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-between', padding: 4 }}>
      <Text>{`${lot.lotNr}. ${lot.title}`}</Text>
      <Text>{`${formatAmount(lot.currentBid ?? 0)} USD (${lot.numberOfBids})`}</Text>
      <Text style={{ color }}>{status}</Text>
    </View>
  );
}

const time = (work: () => void) => {
  const start = performance.now();
  work();
  return performance.now() - start;
};

async function framesASecond(milliseconds: number) {
  const start = performance.now();
  let frames = 0;
  while (performance.now() - start < milliseconds) {
    await nextFrame();
    frames += 1;
  }
  return (frames * 1000) / (performance.now() - start);
}

export const measures = {
  async open(json: string) {
    answer = JSON.parse(json);
    store.register(auctionId, undefined, 'page');
    await store.fetchAuction(auctionId);
    socket.onopen?.({} as Event);
  },

  /** How long events over the whole sale take, and how long the mere reading of their JSON. */
  apply(count: number) {
    const frames = Array.from({ length: count }, (_, nr) => bidFrame(nr, 2000));
    const best = (work: (frame: string) => unknown) =>
      Math.min(
        ...Array.from({ length: 5 }, () => time(() => frames.forEach((frame) => work(frame)))),
      );
    return { reading: best((frame) => JSON.parse(frame)), applying: best(say) };
  },

  async draw(rows: number, perSecond: number, seconds: number) {
    const root = createRoot(document.getElementById('root')!);
    root.render(Array.from({ length: rows }, (_, index) => <Row key={index} index={index} />));
    await pause(1000);
    const idle = await framesASecond(seconds * 1000);

    const start = performance.now();
    let sent = 0;
    // Sockets don't wait for frames: what is due is delivered as soon as there is a moment.
    const pump = setInterval(() => {
      const due = ((performance.now() - start) * perSecond) / 1000;
      for (; sent < due; sent += 1) say(bidFrame(sent, rows));
    }, 4);
    const busy = await framesASecond(seconds * 1000);
    clearInterval(pump);

    const last = bidFrame(sent, 1);
    const shown = formatAmount(1000 + sent * 50);
    say(last);
    let framesBehind = 0;
    for (; !document.body.innerText.includes(shown); framesBehind += 1) await nextFrame();
    root.unmount();
    return { idle, busy, sent, framesBehind };
  },
};
