/* The picture of the sale room: it follows the sale's events and makes their sounds. */
(() => {
  const find = (id) => document.getElementById(id);
  const query = location.search;
  const paddles = [...document.querySelectorAll('.paddle')];
  let scene;
  let muted = true;
  let audio;

  const sources = {
    Absentee: 'Absentee bid',
    Advance: 'Advance bid',
    Floor: 'In the room',
    Phone: 'On the telephone',
  };

  /** Runs an element's animation from its beginning. */
  function play(id, name, lasting) {
    const element = find(id);
    element.classList.remove(name);
    void element.getBoundingClientRect();
    element.classList.add(name);
    if (lasting) setTimeout(() => element.classList.remove(name), lasting);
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

  function say(text) {
    find('call').textContent = text;
    play('call', 'shown');
  }

  function showPrice(amount, source) {
    const text = amount ? `${scene.currency} ${amount.toLocaleString('en')}` : '';
    if (find('price').textContent !== text) play('price', 'changed');
    find('price').textContent = text;
    find('source').textContent = source ?? '';
  }

  function bid({ currentBid, bidType }) {
    showPrice(currentBid, sources[bidType] ?? 'Online');
    play('free-arm', 'pointing', 1200);
    sound(660, 0.1, 0.25);
    if (bidType !== 'Floor') return;
    const paddle = paddles[Math.floor(Math.random() * paddles.length)];
    paddle.classList.add('up');
    setTimeout(() => paddle.classList.remove('up'), 1600);
  }

  const reactions = {
    AdminBid: bid,
    BidOnLot: bid,
    ConsignorBid: (event) => bid({ ...event, bidType: 'Advance' }),
    ReactiveBid: (event) => bid({ ...event, bidType: 'Advance' }),
    CommentOnLot() {},
    FairWarningLot: () => say('Fair warning'),
    ClosedLot({ sold }) {
      play('hammer-arm', 'falling');
      setTimeout(knock, 350);
      say(sold ? 'Sold!' : 'Passed');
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
    find('number').textContent = lot ? `LOT ${lot.nr}` : scene.title;
    if (lot) find('picture').setAttribute('href', `/media/dam/image/lot/${lot.id}/primary/small`);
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
})();
