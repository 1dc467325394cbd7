/* The picture of the sale room: it follows the sale's events and makes their sounds. */
(() => {
  const find = (id) => document.getElementById(id);
  const query = location.search;
  let scene;
  let muted = true;
  let audio;

  const sources = {
    Absentee: 'Absentee bid',
    Advance: 'Advance bid',
    Floor: 'In the room',
    Phone: 'On the telephone',
  };

  const poses = ['waits', 'points', 'points-at-room', 'warns', 'knocks'];

  /** One after the other: the house may still have to draw them, and has lots to draw as well. */
  async function fetchPoses() {
    for (const pose of poses) {
      find(pose).src = `/media/dam/image/rostrum/${pose}/primary/medium`;
      await find(pose)
        .decode()
        .catch(() => {});
    }
  }

  let rest;

  /** Shows the auctioneer in a pose, until another one or for so long. */
  function act(pose, lasting) {
    clearTimeout(rest);
    for (const each of poses.slice(1)) find(each).classList.toggle('shown', each === pose);
    if (lasting) rest = setTimeout(act, lasting);
  }

  function sound(frequency, length, volume) {
    if (muted) return;
    audio ??= new AudioContext();
    void audio.resume();
    const oscillator = audio.createOscillator();
    const gain = audio.createGain();
    oscillator.type = 'triangle';
    oscillator.frequency.setValueAtTime(frequency, audio.currentTime);
    oscillator.frequency.exponentialRampToValueAtTime(frequency / 3, audio.currentTime + length);
    gain.gain.setValueAtTime(volume, audio.currentTime);
    gain.gain.exponentialRampToValueAtTime(0.001, audio.currentTime + length);
    oscillator.connect(gain).connect(audio.destination);
    oscillator.start();
    oscillator.stop(audio.currentTime + length);
  }

  const knock = () => {
    sound(190, 0.12, 0.9);
    sound(70, 0.2, 0.8);
  };

  const say = (text) => {
    find('said').textContent = text;
  };

  const showPrice = (amount) => {
    find('price').textContent = amount ? `${amount.toLocaleString('en')} ${scene.currency}` : '';
  };

  function bid({ currentBid, bidType }) {
    showPrice(currentBid);
    say(sources[bidType] ?? 'Online');
    act(bidType === 'Floor' ? 'points-at-room' : 'points', 1600);
    sound(660, 0.1, 0.25);
  }

  const reactions = {
    AdminBid: bid,
    BidOnLot: bid,
    ConsignorBid: (event) => bid({ ...event, bidType: 'Advance' }),
    ReactiveBid: (event) => bid({ ...event, bidType: 'Advance' }),
    CommentOnLot() {},
    FairWarningLot() {
      say('Fair warning');
      act('warns');
    },
    ClosedLot({ sold }) {
      act('knocks', 1600);
      knock();
      say(sold ? 'Sold' : 'Passed');
    },
  };

  const document_ = `subscription ($auctionId: String!) {
    liveAuctionFeed(auctionId: $auctionId) {
      __typename
      ... on AdminBid { currentBid bidType }
      ... on BidOnLot { currentBid }
      ... on ConsignorBid { currentBid }
      ... on ReactiveBid { currentBid }
      ... on ClosedLot { sold }
    }
  }`;

  async function look() {
    const response = await fetch(`/stream/scene${query}`);
    if (!response.ok) throw new Error(await response.text());
    scene = await response.json();
    const { lot } = scene;
    say(lot ? `Lot ${lot.nr}` : scene.title);
    find('lot').hidden = !lot;
    if (lot) find('lot').src = `/media/dam/image/lot/${lot.id}/primary/small`;
    showPrice(lot?.currentBid);
  }

  /** What has come since the picture last moved, the latest of each kind: nobody could follow more. */
  const heard = new Map();

  function hear(event) {
    if (heard.size === 0) setTimeout(move, 100);
    heard.set(event.__typename, event);
  }

  function move() {
    const events = [...heard.values()];
    heard.clear();
    for (const event of events) reactions[event.__typename]?.(event);
    // Anything else may have changed the lot on the block.
    if (events.some(({ __typename }) => !reactions[__typename])) void look().catch(() => {});
  }

  async function follow() {
    const again = () => setTimeout(follow, 3000);
    try {
      await look();
    } catch {
      return again();
    }
    const socket = new WebSocket(location.origin.replace(/^http/, 'ws'));
    socket.onopen = () =>
      socket.send(JSON.stringify({ query: document_, variables: { auctionId: scene.auctionId } }));
    socket.onclose = again;
    socket.onmessage = ({ data }) => {
      const event = JSON.parse(data).data?.liveAuctionFeed;
      if (event) hear(event);
    };
  }

  addEventListener('message', ({ data }) => {
    if (data?.source !== 'app') return;
    muted = data.muted !== false;
    if (audio) void (muted ? audio.suspend() : audio.resume());
  });
  void follow();
  addEventListener('load', fetchPoses);
})();
