import { deviceInfo, houseOrigin } from '@/platform/deviceInfo';
import { mergeDeep } from '../records';

const house = houseOrigin();
const site = `${house}/site`;
/**
 * By the other name of the same machine: a browser keeps six connections to each name, and bids must
 * not wait there behind pictures that are still being drawn.
 */
const media = `${house.replace('//localhost', '//127.0.0.1')}/media`;
const storage = `${site}/storage`;

const services = {
  audience: `${house}/customer`,
  identityProvider: `${house}/identity`,
  claimNamespace: 'http://app.quorlen.example/',
  customerApi: `${house}/customer`,
  clientApi: `${house}/client`,
  subscriptions: house.replace(/^http/, 'ws'),
};

/**
 * What a build may set: hosts, ids, keys and contacts. Without settings everything is asked of the
 * house that the app was loaded from, whose ids and keys open nothing else.
 */
const defaults = {
  /** The web sites and servers, as origins. */
  productionSite: site,
  /** The site of the house's technology arm, which shows the same sales. */
  technologySite: 'https://technology.quorlens.example',
  stagingSite: site,
  stagingWebFront: site,
  legacyStagingContent: site,
  stagingBidClient: site,
  stagingAccount: site,
  stagingRegistration: site,
  stagingConsent: site,
  productionMedia: media,
  qaMediaServer: media,
  qaMediaOrigin: media,

  develop: { ...services, clientId: 'QuorlensAppInDevelop000000000001' },
  staging: {
    ...services,
    clientId: 'QuorlensAppInStaging000000000001',
    feedKey: 'feedstaging1',
    feedApp: '1114776',
  },
  release: {
    ...services,
    clientId: 'QuorlensAppInRelease000000000001',
    feedKey: 'feedrelease1',
    feedApp: '1114777',
  },

  /** Hosts of services whose protocols their own clients speak. */
  searchHost: `${house}/search`,
  feedHost: `${house}/feed`,
  collector: `${house}/collector`,

  searchAppId: 'HOUSELOTS1',
  contentSearchAppId: 'HOUSESITE1',
  contentSearchKeys: {
    production: '00000000000000000000000000000001',
    staging: '00000000000000000000000000000002',
  },
  /** "Basic" and the Base64 form of the content server's user name and password. */
  contentAuthorisation: 'Basic cXVvcmxlbnMtYXBwOmNvbnRlbnQtb2YtdGhlLWxvY2FsLWhvdXNl',
  analyticsKeys: {
    production: 'QuorlensEventsOfStoreBuilds00001',
    staging: 'QuorlensEventsOfTestBuilds000001',
  },
  featureFlags: {
    prod: `${storage}/production/featureFlags.json`,
    staging: `${storage}/staging/featureFlags.json`,
  },
  /** New versions of the app's script, and the deployment from which this build takes them. */
  updates: `${house}/updates`,
  updateDeployment: 'QuorlensAppOwnDeployment00000001',
  updateBranches: `${storage}/current.json`,

  /** The editors' part of the first tab. The site asks for the token beside the heroes' address. */
  heroFeedToken: '5e1f0c7a9b3d48262f7084d1c6ba935e',
  editorsPicks: `${site}/data/api/editorspicks.json`,
  /** The marketing service's flags, each by its name behind this address. */
  marketingFlags: `${storage}/marketing`,
  errorReports: `${house}/collector/errors`,
  bundleVersionName: `quorlens@${deviceInfo.appVersion}`,

  /** The two players of a sale room's camera, by their makers. */
  streamPlayers: { vindral: `${house}/stream`, realsprint: `${house}/stream` },

  video: { playbackUrl: media, account: '1', token: 'house' },
  scheduledPaymentsHelp: `${site}/en/support/solutions/articles/44002526443-how-do-scheduled-payments-work-/`,
  /** The build of the site's payment form that test builds of the app are to use. */
  testedPaymentForm: '8e80ab8b93d2dce1ea931cfa5217fe0eded74a49',
  /** A partner of some sales: its site, and the consent that clients are asked for. */
  nbaSite: `${site}/nba`,
  nbaAgreement: '9a67a491-fffa-4a14-ba35-898c23040a4b',

  playStore: `${site}/app/play-store`,
  appStore: `${site}/app/app-store`,

  /** What the product page shows when no item is named. */
  sampleRetailItem: '0b6f2f1a-5c0d-4e57-9d0b-7a3f1c9e2d10',

  enquiriesEmail: 'enquiries@quorlens.example',
  phones: { uk: '+44 20 7946 0100', us: '+1 212 555 0100' },
  clientCarePhones: {
    CH: '+41 00 000 01 01',
    DE: '+49 30 23125 101',
    FR: '+33 1 99 00 01 01',
    HK: '+852 0000 0101',
    IT: '+39 000 000 0101',
    SG: '+65 0000 0101',
    UK: '+44 20 7946 0101',
    US: '+1 212 555 0101',
  },
  /** For members of the client programme. */
  preferredContacts: {
    email: 'preferred@quorlens.example',
    us: '+1 212 555 0103',
    ukInternational: '+44 20 7946 0103',
    ukDomestic: '020 7946 0103',
    hongKong: '+852 0000 0103',
  },
  bidDepartments: {
    'New York': { email: 'bids.newyork@quorlens.example', phone: '+1 212 555 0102' },
    London: { email: 'bids.london@quorlens.example', phone: '+44 20 7946 0102' },
    'Hong Kong': { email: 'bids.hongkong@quorlens.example', phone: '+852 0000 0102' },
    Geneva: { email: 'bids.geneva@quorlens.example', phone: '+41 00 000 01 02' },
    Paris: { email: 'bids.paris@quorlens.example', phone: '+33 1 99 00 01 02' },
    Milan: { email: 'bids.milan@quorlens.example', phone: '+39 000 000 0102' },
    Zurich: { email: 'bids.zurich@quorlens.example', phone: '+41 00 000 01 03' },
    Mumbai: { email: 'bids.mumbai@quorlens.example', phone: '+44 20 7946 0102' },
    Dubai: { email: 'bids.dubai@quorlens.example', phone: '+44 20 7946 0102' },
    Doha: { email: 'bids.doha@quorlens.example', phone: '+44 20 7946 0102' },
    Singapore: { email: 'bids.singapore@quorlens.example', phone: '+65 0000 0102' },
  },

  automobilesAffiliate: 'Ravel Motor Auctions',
  /** Sales by parcel, which are bid on in the house's web auction room. */
  parcelSales: {
    production: ['52082e16-fda8-40ed-96c5-9cbc0afaba4b', 'b83ae8f2-a47c-4f5e-ac07-c496cf881ec3'],
    staging: ['58765678-7c2c-4e41-8ba1-03bdab1a0571'],
  },
  /** Sales that stay web pages: never opened in the app, and not opened by their "/buy/" address. */
  excludedSaleSlugs: { always: 'web-only-sale', amongPurchases: 'web-only-purchases' },
};

export const configuration: typeof defaults = mergeDeep(defaults, deviceInfo.settings);
