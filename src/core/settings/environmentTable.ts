import { loginRedirect } from '@/platform/links';
import { enumeration, type ValueOf } from '../enumeration';
import { configuration } from './configuration';

export const ENVIRONMENTS = {
  DEVELOP: 'develop',
  STAGING: 'staging',
  RELEASE: 'release',
} as const;
export type EnvironmentName = ValueOf<typeof ENVIRONMENTS>;

export const QUORLENS_PARAMS = enumeration(
  'QUORLENS_CONTENT_URL',
  'QUORLENS_NEW_CONTENT_URL',
  'QUORLENS_REDIRECT_URL',
  'QUORLENS_CONTENT_URL_OLD',
  'QUORLENS_TIMED_URL',
  'QUORLENS_USER_API',
  'QUORLENS_PRIVATE_SALES_WEB_URL',
  'PDP_URL_BASE',
  'IMAGE_URL_BASE',
  'HERO_ENDPOINT',
);
export const AUTH0_PARAMS = enumeration(
  'AUDIENCE',
  'DOMAIN',
  'CLIENT_ID',
  'DB_CONNECTION',
  'TOKEN_NAMESPACE',
  'REDIRECT',
  'RESPONSE_TYPE',
  'SCOPE',
);
export const GRAPHQL_PARAMS = enumeration('GRAPHQL_URL', 'CLIENT_API_URL', 'SUBSCRIPTIONS_WS');
export const ALGOLIA_PARAMS = enumeration('PUBLISHED_AUCTIONS_INDEX', 'PUBLISHED_LOTS_INDEX');
export const ALGOLIA_REPLICAS = enumeration('AUCTIONS_SORTBY_CLOSEDATE_DESC');
export const ALGOLIA_SEARCH_INDEXES_NEW_APP = {
  ...enumeration(
    'ONBOARDING_TOPICS_INDEX',
    'FOLLOWABLE_TOPICS_TITLE_ASC_INDEX',
    'FOLLOWABLE_TOPICS_TITLE_INDEX',
  ),
  // The only key that is not written like its name.
  FOLLOWABLE_TOPICS_RANK_ASC_INDEX: 'FOLLOWABLE_RANK_ASC_INDEX',
} as const;
export const GETSTREAM_PARAMS = enumeration('GETSTREAM_API_KEY', 'GETSTREAM_APP_ID');
export const BRIGHTSPOT_PARAMS = enumeration(
  'BRIGHTSPOT_IMAGE_URL',
  'BRIGHTSPOT_PREFERRED_URL',
  'BASIC_AUTHENTICATION_TOKEN',
  'BRIGHTSPOT_CATALOGUE_LOT_WEBVIEW_URL',
  'BRIGHTSPOT_ENRICHED_AUCTION_CONTENT',
  'BRIGHTSPOT_OVERVIEW',
);
export const TRANSACTIONAL_PARAMS = enumeration(
  'TRANSACTIONAL_URL',
  'TRANSACTIONAL_CONSENT_URL',
  'EXIT_TRANSACTIONAL_URL',
);
export const INVOICES_URL = 'INVOICES_URL';
export const PROFILE_URL = 'PROFILE_URL';
export const BENEFITS_URL = 'BENEFITS_URL';
export const VIEWING_ROOM_URL = 'VIEWING_ROOM_URL';

const {
  productionSite,
  stagingSite,
  stagingAccount,
  stagingRegistration,
  productionMedia,
  qaMediaServer,
} = configuration;

export const EXIT_TRANSACTIONAL_URL = `${productionSite}/app/exit-transactional/index.html`;
export const AUTH0_REDIRECT_URI = loginRedirect;
export const AUTH0_RESPONSE_TYPE = 'code';
export const AUTH0_SCOPE = 'openid email profile offline_access';
export const BRIGHTSPOT_BASIC_AUTHENTICATION_TOKEN = configuration.contentAuthorisation;

const servicesOf = (name: EnvironmentName) => {
  const services = configuration[name];
  return {
    AUDIENCE: services.audience,
    DOMAIN: services.identityProvider,
    CLIENT_ID: services.clientId,
    TOKEN_NAMESPACE: services.claimNamespace,
    GRAPHQL_URL: `${services.customerApi}/graphql`,
    CLIENT_API_URL: `${services.clientApi}/graphql`,
    SUBSCRIPTIONS_WS: services.subscriptions,
  };
};

const searchIndexes = (prefix: string) => ({
  PUBLISHED_AUCTIONS_INDEX: `${prefix}_auctions`,
  PUBLISHED_LOTS_INDEX: `${prefix}_lots`,
  AUCTIONS_SORTBY_CLOSEDATE_DESC: `${prefix}_auctions_closeDate_desc`,
});

const topicIndexes = (prefix: string) => ({
  ONBOARDING_TOPICS_INDEX: `${prefix}_onboarding_topics`,
  FOLLOWABLE_TOPICS_TITLE_ASC_INDEX: `${prefix}_followable_topics_title_asc`,
  FOLLOWABLE_TOPICS_TITLE_INDEX: `${prefix}_followable_topics`,
  FOLLOWABLE_RANK_ASC_INDEX: `${prefix}_followable_topics_rank_asc`,
});

const everywhere = {
  QUORLENS_PRIVATE_SALES_WEB_URL: `${productionSite}/en/buy-sell/private-sales?is_mobile=true&amp=true`,
  DB_CONNECTION: 'customers',
  REDIRECT: AUTH0_REDIRECT_URI,
  RESPONSE_TYPE: AUTH0_RESPONSE_TYPE,
  SCOPE: AUTH0_SCOPE,
  EXIT_TRANSACTIONAL_URL,
  BASIC_AUTHENTICATION_TOKEN: BRIGHTSPOT_BASIC_AUTHENTICATION_TOKEN,
};

const productionPages = {
  QUORLENS_CONTENT_URL: productionSite,
  QUORLENS_NEW_CONTENT_URL: productionSite,
  QUORLENS_REDIRECT_URL: productionSite,
  QUORLENS_CONTENT_URL_OLD: productionSite,
  QUORLENS_TIMED_URL: productionSite,
  PDP_URL_BASE: `${productionSite}/en/buy/_`,
  IMAGE_URL_BASE: `${productionMedia}/`,
  QUORLENS_USER_API: `${productionSite}/papi`,
  BRIGHTSPOT_PREFERRED_URL: `${productionSite}/en/preferred-access.html`,
  BRIGHTSPOT_CATALOGUE_LOT_WEBVIEW_URL: `${productionSite}/bsp-api/lot/details?itemId=`,
};

const stagingPages = {
  HERO_ENDPOINT: `${stagingSite}/data/api/mobileheroes.json`,
  PROFILE_URL: `${stagingAccount}/my-account/profile`,
  BRIGHTSPOT_IMAGE_URL: `${qaMediaServer}/dam/image`,
  BRIGHTSPOT_ENRICHED_AUCTION_CONTENT: `${stagingSite}/catalogue/`,
  BRIGHTSPOT_OVERVIEW: '/catalogue/',
  TRANSACTIONAL_URL: `${stagingRegistration}/buy/register/?redirect=${EXIT_TRANSACTIONAL_URL}`,
  TRANSACTIONAL_CONSENT_URL: `${configuration.stagingConsent}/buy/register/consent`,
};

const develop = {
  ...everywhere,
  ...productionPages,
  ...stagingPages,
  ...servicesOf('develop'),
  ...searchIndexes('dev'),
};

const staging = {
  ...everywhere,
  ...stagingPages,
  ...servicesOf('staging'),
  ...searchIndexes('staging'),
  ...topicIndexes('staging'),
  QUORLENS_CONTENT_URL: stagingSite,
  QUORLENS_NEW_CONTENT_URL: configuration.stagingWebFront,
  QUORLENS_REDIRECT_URL: configuration.stagingWebFront,
  QUORLENS_CONTENT_URL_OLD: configuration.legacyStagingContent,
  QUORLENS_TIMED_URL: configuration.stagingBidClient,
  PDP_URL_BASE: `${stagingSite}/en/buy/_`,
  IMAGE_URL_BASE: `${configuration.qaMediaOrigin}/`,
  QUORLENS_USER_API: `${productionSite}/papi-stg`,
  BRIGHTSPOT_PREFERRED_URL: `${stagingSite}/en/preferred-access`,
  BRIGHTSPOT_CATALOGUE_LOT_WEBVIEW_URL: `${stagingSite}/bsp-api/lot/details?itemId=`,
  INVOICES_URL: `${stagingAccount}/my-account/invoices`,
  BENEFITS_URL: `${stagingSite}/en/preferred-access`,
  VIEWING_ROOM_URL: `${stagingAccount}/my-account/viewing-room`,
  GETSTREAM_API_KEY: configuration.staging.feedKey,
  GETSTREAM_APP_ID: configuration.staging.feedApp,
};

const release = {
  ...everywhere,
  ...productionPages,
  ...servicesOf('release'),
  ...searchIndexes('prod'),
  ...topicIndexes('prod'),
  HERO_ENDPOINT: `${productionSite}/data/api/mobileheroes.json`,
  PROFILE_URL: `${productionSite}/my-account/profile`,
  INVOICES_URL: `${productionSite}/my-account/invoices`,
  BENEFITS_URL: `${productionSite}/en/preferred-access`,
  VIEWING_ROOM_URL: `${productionSite}/my-account/viewing-room`,
  BRIGHTSPOT_IMAGE_URL: `${productionMedia}/dam/image`,
  BRIGHTSPOT_ENRICHED_AUCTION_CONTENT: `${productionSite}/catalogue/`,
  BRIGHTSPOT_OVERVIEW: '/digital-catalogues/',
  // The page behind this address decodes its redirect twice.
  TRANSACTIONAL_URL: `${productionSite}/buy/register?redirect=${encodeURIComponent(encodeURIComponent(EXIT_TRANSACTIONAL_URL))}`,
  TRANSACTIONAL_CONSENT_URL: `${productionSite}/buy/register/consent`,
  GETSTREAM_API_KEY: configuration.release.feedKey,
  GETSTREAM_APP_ID: configuration.release.feedApp,
};

/** Develop lacks the feed's keys, the topic indexes and three account pages: they give nothing there. */
export type EnvironmentConfig = typeof develop & Partial<typeof release>;
export type EnvironmentKey = keyof EnvironmentConfig;

export const ENVIRONMENT_CONFIG: Record<EnvironmentName, EnvironmentConfig> = {
  develop,
  staging,
  release,
};

// What differs by environment or kind of build but is chosen by its reader.
export const BRIGHTSPOT_PROD_EN_INDEX = 'bsp_dotcom_prod_en';
export const BRIGHTSPOT_STG_EN_INDEX = 'bsp_dotcom_staging_en';
export const ALGOLIA_APP_BRIGHTSPOT_ID = configuration.contentSearchAppId;
export const ALGOLIA_BRIGHTSPOT_PROD_API_KEY = configuration.contentSearchKeys.production;
export const ALGOLIA_BRIGHTSPOT_STG_API_KEY = configuration.contentSearchKeys.staging;
export const SEGMENT_SDK_KEY_PRODUCTION = configuration.analyticsKeys.production;
export const SEGMENT_SDK_KEY_STAGING = configuration.analyticsKeys.staging;
export const featureFlagBucketUrl = configuration.featureFlags;

// Settings that are the same in every environment.
export const BRIGHTCOVE_PLAYBACK_URL = configuration.video.playbackUrl;
export const BRIGHTCOVE_ACCOUNT_ID = configuration.video.account;
export const BRIGHTCOVE_PLAYBACK_TOKEN = configuration.video.token;
export const SCHEDULED_PAYMENTS_HELP_URL = configuration.scheduledPaymentsHelp;

/** Where error reports go, and the release that they name. */
export const SENTRY_DSN = configuration.errorReports;
export const BUNDLE_VERSION_NAME = configuration.bundleVersionName;
