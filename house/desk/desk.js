const find = (selector) => document.querySelector(selector);

/** An element; texts among its children stay texts. */
function make(tag, properties = {}, ...children) {
  const element = document.createElement(tag);
  const { data = {}, ...rest } = properties;
  Object.assign(element, rest);
  Object.assign(element.dataset, data);
  element.append(...children.flat().filter((child) => child !== undefined && child !== false));
  return element;
}

const money = (amount, currency) =>
  amount === undefined || amount === null ? '—' : `${amount.toLocaleString('en')} ${currency}`;

const counted = (number, thing) => `${number} ${thing}${number === 1 ? '' : 's'}`;

let state;
let saleId;
let lotId;
let stream = 'events';

let hiding;
function say(text) {
  const message = find('#message');
  message.textContent = text;
  message.hidden = false;
  clearTimeout(hiding);
  hiding = setTimeout(() => (message.hidden = true), 4000);
}

async function send(path, body, method = 'POST') {
  const response = await fetch(`/desk/${path}`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: method === 'POST' ? JSON.stringify(body ?? {}) : undefined,
  });
  const { error, result } = await response.json();
  say(error ?? (typeof result === 'string' ? result : 'Done'));
  await refresh();
}

const command = (name, order) => send(`sales/${saleId}/${name}`, { lotId, ...order });

// ---- Sales ----

function until(moment) {
  const minutes = Math.round((moment - state.now) / 60000);
  const size = Math.abs(minutes);
  const text =
    size < 90
      ? `${size} min`
      : size < 2880
        ? `${Math.round(size / 60)} h`
        : `${Math.round(size / 1440)} days`;
  return minutes < 0 ? `${text} ago` : `in ${text}`;
}

const sortKey = ({ state: stage, starts }) =>
  ['Live', 'Closing', 'Opened', 'Published'].indexOf(stage) === -1
    ? 1e15 - starts
    : ['Live', 'Closing'].includes(stage)
      ? 0
      : starts;

function showSales() {
  const sales = [...state.sales].sort((one, other) => sortKey(one) - sortKey(other));
  saleId ??= sales[0]?.id;
  find('#sale-list').replaceChildren(
    ...sales.map((sale) =>
      make(
        'button',
        {
          ariaPressed: String(sale.id === saleId),
          onclick: () => {
            saleId = sale.id;
            lotId = undefined;
            refresh();
          },
        },
        make('span', {}, sale.title),
        make('span', { className: 'state', data: { state: sale.state } }, sale.state),
        make(
          'small',
          {},
          `${sale.saleNumber}, ${sale.location}, ${counted(sale.numberOfLots, 'lot')}`,
        ),
        make('small', {}, until(sale.starts)),
      ),
    ),
  );
}

/** What the house can say to who wants to bid. */
const answers = {
  approve: 'Approve',
  approveWithoutNumber: 'Approve, number untold',
  lookInto: 'Look into it',
  deny: 'Deny',
};

async function showSale() {
  const sale = state.sales.find(({ id }) => id === saleId);
  const { lots, events, registrations } = await (await fetch(`/desk/sales/${saleId}`)).json();
  if (sale.id !== saleId) return;
  const chosen = lots.find(({ id }) => id === (lotId ?? sale.currentLot?.id)) ?? lots[0];

  find('#sale-head').replaceChildren(
    make('h1', {}, sale.title),
    make(
      'button',
      { className: 'small', onclick: () => send(`sales/${saleId}/hold`, { isHeld: !sale.isHeld }) },
      sale.isHeld ? 'Let it go on by itself' : 'Take over',
    ),
  );
  find('#lot').replaceChildren(
    ...(chosen
      ? [
          make('img', { src: `/media/dam/image/lot/${chosen.imageId}/*/small`, alt: '' }),
          make(
            'div',
            {},
            make('h2', {}, `${chosen.nr}. ${chosen.title}`),
            make('div', { className: 'price' }, money(chosen.currentBid, sale.currency)),
            make(
              'p',
              { className: 'quiet' },
              `${chosen.withdrawn ? 'Withdrawn' : chosen.state}, ${counted(chosen.numberOfBids, 'bid')}, ` +
                `reserve ${chosen.reserveMet ? 'met' : 'not met'}, asking ${money(chosen.ask, sale.currency)}`,
            ),
          ),
          make(
            'ol',
            {},
            [...chosen.bids]
              .reverse()
              .map(({ amount, channel, name }) =>
                make('li', {}, `${money(amount, sale.currency)} ${name ?? channel}`),
              ),
          ),
        ]
      : []),
  );
  find('#registrations').replaceChildren(
    ...registrations.map(({ clientId, name, status, paddle, hidesPaddle }) =>
      make(
        'p',
        { className: status === 'Pending' || status === 'InReview' ? 'note row' : 'row quiet' },
        `${name}: ${status}${status === 'Approved' ? `, paddle ${paddle}${hidesPaddle ? ' (not told)' : ''}` : ''}`,
        ...Object.entries(answers).map(([answer, label]) =>
          make(
            'button',
            { className: 'small', onclick: () => command(answer, { clientId }) },
            label,
          ),
        ),
      ),
    ),
  );
  find('#lots').replaceChildren(
    ...lots.map((lot) =>
      make(
        'button',
        {
          ariaPressed: String(lot.id === chosen?.id),
          onclick: () => {
            lotId = lot.id === sale.currentLot?.id ? undefined : lot.id;
            refresh();
          },
        },
        make('span', {}, `${lot.nr}. ${lot.title}`),
        make('span', { className: 'state' }, lot.withdrawn ? 'Withdrawn' : lot.state),
        make('small', {}, money(lot.currentBid, sale.currency)),
      ),
    ),
  );
  find('#events').replaceChildren(
    ...events.map(({ seqNr, kind, at, facts }) =>
      make(
        'li',
        {},
        `${new Date(at).toLocaleTimeString('en-GB')}  ${seqNr}  ${kind} ${facts.currentBid ?? ''}`,
      ),
    ),
  );
}

// ---- Clients ----

function fieldOf(client, name) {
  const set = (value) => send(`clients/${client.id}`, { [name]: value });
  const options = state.choices[name];
  return options
    ? make(
        'select',
        { ariaLabel: name, onchange: (event) => set(event.target.value) },
        options.map((value) => make('option', { selected: value === client[name] }, value)),
      )
    : make('input', {
        type: 'checkbox',
        ariaLabel: name,
        checked: client[name],
        onchange: (event) => set(event.target.checked),
      });
}

const clientColumns = {
  status: 'Status',
  document: 'Identity document',
  tier: 'Tier',
  deduped: 'Duplicate',
  factSheets: 'Fact sheets',
};

function showClients() {
  const heads = ['Client', ...Object.values(clientColumns), 'Tokens'];
  find('#client-table').replaceChildren(
    make(
      'tr',
      {},
      heads.map((head) => make('th', {}, head)),
    ),
    ...state.clients.map((client) =>
      make(
        'tr',
        {},
        make(
          'td',
          {},
          make('b', {}, client.name),
          make('br'),
          make('small', {}, `${client.email}${client.password ? `, “${client.password}”` : ''}`),
          make('br'),
          make('small', {}, client.kind),
        ),
        Object.keys(clientColumns).map((name) => make('td', {}, fieldOf(client, name))),
        make(
          'td',
          {},
          make(
            'button',
            { className: 'small', onclick: () => send(`clients/${client.id}/expire-tokens`) },
            'Expire',
          ),
          make(
            'button',
            { className: 'small', onclick: () => send(`clients/${client.id}/sign-out`) },
            'Sign out',
          ),
        ),
      ),
    ),
  );
}

// ---- Pushes, trouble, what was heard ----

function showPushes() {
  const names = Object.fromEntries(state.clients.map(({ id, name }) => [id, name]));
  const devices = state.devices.map(({ token, platform, clientId }) =>
    make(
      'option',
      { value: token },
      `${names[clientId] ?? 'Nobody signed in'}, ${platform ?? 'device'} ${token.slice(0, 8)}`,
    ),
  );
  find('#push [name=token]').replaceChildren(
    make('option', { value: '' }, 'Every device'),
    ...devices,
  );
  find('#push [name=kind]').replaceChildren(
    ...state.choices.push.map((kind) => make('option', {}, kind)),
  );
  find('#subjects').replaceChildren(
    ...state.sales.flatMap(({ id, title, currentLot }) => [
      make('option', { value: id }, title),
      ...(currentLot ? [make('option', { value: currentLot.id }, currentLot.title)] : []),
    ]),
  );
}

function showTrouble() {
  find('#faults').replaceChildren(
    ...state.faults.map(({ target, effect, times }) =>
      make('p', { className: 'note' }, `${target}: ${effect} (${times} to come)`),
    ),
    ...(state.faults.length
      ? [
          make(
            'button',
            { className: 'small', onclick: () => send('faults', undefined, 'DELETE') },
            'Clear',
          ),
        ]
      : []),
  );
}

async function showHeard() {
  const entries = await (await fetch(`/collector/${stream}`)).json();
  find('#streams').replaceChildren(
    ...['events', ...Object.keys(state.collected).filter((name) => name !== 'events')].map((name) =>
      make(
        'button',
        {
          className: 'small',
          ariaPressed: String(name === stream),
          onclick: () => {
            stream = name;
            refresh();
          },
        },
        `${name} (${state.collected[name] ?? 0})`,
      ),
    ),
    make(
      'button',
      { className: 'small', onclick: () => send('collected', undefined, 'DELETE') },
      'Forget all',
    ),
  );
  find('#entries').replaceChildren(
    ...entries
      .slice(-100)
      .reverse()
      .map(({ id, ...entry }) =>
        make(
          'li',
          {},
          make('b', {}, entry.event ?? entry.name ?? entry.message ?? entry.type ?? ''),
          make('pre', {}, JSON.stringify(entry, undefined, 1)),
        ),
      ),
  );
  find('#mails').replaceChildren(
    ...state.mails.map(({ to, subject, link }) =>
      make('li', {}, `${to}: `, make('a', { href: link }, subject)),
    ),
  );
}

const sections = {
  sales: async () => {
    showSales();
    await showSale();
  },
  clients: showClients,
  pushes: showPushes,
  trouble: showTrouble,
  heard: showHeard,
};
/** These redraw by themselves; forms would lose what is being chosen in them. */
const lively = ['sales', 'heard', 'trouble'];

const shown = () => (location.hash.slice(1) in sections ? location.hash.slice(1) : 'sales');

async function refresh() {
  state = await (await fetch('/desk/state')).json();
  find('#clock').textContent = new Date(state.now).toLocaleString('en-GB');
  await sections[shown()]();
}

function turn() {
  for (const section of document.querySelectorAll('section')) {
    section.classList.toggle('shown', section.id === shown());
  }
  for (const link of document.querySelectorAll('nav a')) {
    link.ariaCurrent = link.hash === `#${shown()}` ? 'page' : null;
  }
  refresh();
}

document.addEventListener('click', ({ target }) => {
  const button = target.closest('button');
  if (button?.dataset.command) {
    const { command: name, channel, minutes } = button.dataset;
    command(name, { channel, minutes: minutes && Number(minutes) });
  }
  if (button?.dataset.post) send(button.dataset.post, JSON.parse(button.dataset.body ?? '{}'));
});

/** What a form says, without the fields left empty; numbers as numbers. */
function read({ target, submitter }) {
  const fields = [...new FormData(target, submitter)].filter(([, value]) => value !== '');
  return Object.fromEntries(
    fields.map(([name, value]) => [
      name,
      target.elements[name].type === 'number' ? Number(value) : value,
    ]),
  );
}

const onSubmit = (id, work) =>
  find(id).addEventListener('submit', (event) => {
    event.preventDefault();
    work(read(event));
  });
onSubmit('#amounts', ({ command: name, ...order }) => command(name, order));
onSubmit('#words', ({ command: name, ...order }) => command(name, order));
onSubmit('#push', (push) => send('pushes', push));
onSubmit('#banner', ({ hides, ...banner }) =>
  send('banner', hides ? { enabled: true, forceHideBanner: 'true' } : banner),
);
onSubmit('#fault', (fault) => send('faults', fault));

addEventListener('hashchange', turn);
turn();
setInterval(
  () => lively.includes(shown()) && refresh().catch(() => say('The house is closed')),
  1500,
);
