import { routes } from '../http';
import { branches } from '../updates/service';
import { accountHelp, invoices, profile, programme, viewingRoom } from './account';
import { editorsPicks, featureFlags, heroes, marketingFlag } from './editorial';
import { favourites, lots } from './legacy';
import { readingPage } from './reading';
import { consent, exitPage, identityUpload, register } from './registration';
import { cataloguePage, homePage, lotPage, retailPage, roomPage, salePage } from './sales';
import { storePage } from './storePage';
import { rememberVisitor } from './visitor';

const pages = rememberVisitor(
  routes({
    'GET /identity-upload': identityUpload,
    'POST /identity-upload': identityUpload,

    'GET /': homePage,
    'GET /:language': homePage,
    'GET /en/auctions/calendar': homePage,

    'GET /catalogue/:id': salePage,
    'GET /en/digital-catalogues/catalogue/:id': salePage,
    'GET /en/buy/auction/2019/:name': readingPage,
    'GET /en/buy/auction/:year/:name': salePage,
    'GET /en/buy/auction/:year/:name/auctionroom': roomPage,
    'GET /en/buy/auction/:year/:name/:lot': lotPage,
    'GET /en/buy/_:slug': retailPage,
    'GET /en/buy/:id': (call) =>
      (call.house.store.auctions.has(call.params.id!) ? salePage : readingPage)(call),
    'GET /bsp-api/lot/details': cataloguePage,

    'GET /my-account/profile': profile,
    'GET /my-account/invoices': invoices,
    'GET /my-account/viewing-room': viewingRoom,
    'GET /my-account/viewing-room/:work': viewingRoom,
    'GET /en/help/your-account': accountHelp,
    'GET /en/preferred-access': programme,
    'GET /en/preferred-access.html': programme,

    'GET /buy/register': register,
    'POST /buy/register': register,
    'GET /buy/register/consent': consent,
    'POST /buy/register/consent': consent,
    'GET /app/exit-transactional/index.html': exitPage,
    'GET /app/app-store': storePage,
    'GET /app/play-store': storePage,

    'GET /*': readingPage,
  }),
);

/** The house's web site, and the older JSON interfaces of its servers. */
export const site = routes({
  'GET /api/web/*': (call) => lots({ ...call, path: call.path.slice('/api/web'.length) }),
  ...Object.fromEntries(
    ['GET', 'POST', 'DELETE'].map((method) => [
      `${method} /:api/web-user/v2/users/*`,
      (call) => favourites({ ...call, path: `/${call.params.rest}` }),
    ]),
  ),
  'GET /data/api/mobileheroes.json': heroes,
  'GET /data/api/editorspicks.json': editorsPicks,
  'GET /storage/:environment/featureFlags.json': featureFlags,
  'GET /storage/marketing/:name': marketingFlag,
  'GET /storage/current.json': branches,
  'GET /*': pages,
  'POST /*': pages,
});
