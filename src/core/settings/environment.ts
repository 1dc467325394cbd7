import { Platform } from 'react-native';
import { deviceInfo } from '@/platform/deviceInfo';
import { getItem, setItem } from '@/platform/keyValueStore';
import { STORE_ENVIRONMENT } from '../storageKeys';
import { algoliaAppId, BuildType } from '../vocabulary/constants';
import {
  ALGOLIA_APP_BRIGHTSPOT_ID,
  ALGOLIA_BRIGHTSPOT_PROD_API_KEY,
  ALGOLIA_BRIGHTSPOT_STG_API_KEY,
  ALGOLIA_PARAMS,
  ALGOLIA_REPLICAS,
  ALGOLIA_SEARCH_INDEXES_NEW_APP,
  AUTH0_PARAMS,
  BENEFITS_URL,
  BRIGHTSPOT_PARAMS,
  BRIGHTSPOT_PROD_EN_INDEX,
  BRIGHTSPOT_STG_EN_INDEX,
  ENVIRONMENT_CONFIG,
  type EnvironmentConfig,
  type EnvironmentKey,
  type EnvironmentName,
  ENVIRONMENTS,
  GETSTREAM_PARAMS,
  GRAPHQL_PARAMS,
  INVOICES_URL,
  PROFILE_URL,
  QUORLENS_PARAMS,
  SEGMENT_SDK_KEY_PRODUCTION,
  SEGMENT_SDK_KEY_STAGING,
  TRANSACTIONAL_PARAMS,
  VIEWING_ROOM_URL,
} from './environmentTable';

const isStoreBuild =
  deviceInfo.buildType === (Platform.OS === 'android' ? BuildType.Release : BuildType.AppStore);

let current: EnvironmentName = isStoreBuild ? ENVIRONMENTS.RELEASE : ENVIRONMENTS.STAGING;

/** What a developer chose last; an entry that names no environment counts as none. */
async function storedChoice(): Promise<EnvironmentName | undefined> {
  const text = await getItem(STORE_ENVIRONMENT);
  return Object.values(ENVIRONMENTS).find((name) => name === text);
}

// Who needs the stored choice before it has been read uses the getters that wait for it.
if (!isStoreBuild) {
  storedChoice().then(
    (stored) => {
      current = stored ?? ENVIRONMENTS.STAGING;
    },
    () => {},
  );
}

export const getBuildType = (): string => deviceInfo.buildType;
export const getHasBuildTypeRelease = (): boolean => isStoreBuild;

export const getEnvironment = (): EnvironmentName =>
  isStoreBuild ? ENVIRONMENTS.RELEASE : current;

export function setEnvironment(name: EnvironmentName): void {
  if (name === current) return;
  // A choice that cannot be kept still holds for this run.
  setItem(STORE_ENVIRONMENT, name).catch(() => {});
  current = name;
}

export const setRelease = (): void => setEnvironment(ENVIRONMENTS.RELEASE);
export const setStaging = (): void => setEnvironment(ENVIRONMENTS.STAGING);
export const setDevelop = (): void => setEnvironment(ENVIRONMENTS.DEVELOP);
export const isRelease = (): boolean => getEnvironment() === ENVIRONMENTS.RELEASE;
export const isStaging = (): boolean => getEnvironment() === ENVIRONMENTS.STAGING;
export const isDevelop = (): boolean => getEnvironment() === ENVIRONMENTS.DEVELOP;
export const isDebugMode = (): boolean => false;
export const isSentryEnabled = (): boolean => !isDebugMode();

export const getCurrentConfig = (): EnvironmentConfig => ENVIRONMENT_CONFIG[getEnvironment()];
export const getValueFromConfig = <Key extends EnvironmentKey>(key: Key): EnvironmentConfig[Key] =>
  getCurrentConfig()[key];

export async function getEnvironmentFromStorage(): Promise<EnvironmentName> {
  if (isStoreBuild) return ENVIRONMENTS.RELEASE;
  try {
    return (await storedChoice()) ?? ENVIRONMENTS.STAGING;
  } catch {
    return ENVIRONMENTS.RELEASE;
  }
}

export const getAsyncCurrentConfig = async (): Promise<EnvironmentConfig> =>
  ENVIRONMENT_CONFIG[await getEnvironmentFromStorage()];
export const getAsyncValueFromConfig = async <Key extends EnvironmentKey>(
  key: Key,
): Promise<EnvironmentConfig[Key]> => (await getAsyncCurrentConfig())[key];

const getter =
  <Key extends EnvironmentKey>(key: Key) =>
  () =>
    getValueFromConfig(key);
const asyncGetter =
  <Key extends EnvironmentKey>(key: Key) =>
  () =>
    getAsyncValueFromConfig(key);

export const getContentURL = getter(QUORLENS_PARAMS.QUORLENS_CONTENT_URL);
export const getNewContentURL = getter(QUORLENS_PARAMS.QUORLENS_NEW_CONTENT_URL);
export const getRedirectURL = getter(QUORLENS_PARAMS.QUORLENS_REDIRECT_URL);
export const getOldContentURL = getter(QUORLENS_PARAMS.QUORLENS_CONTENT_URL_OLD);
export const getTimedURL = getter(QUORLENS_PARAMS.QUORLENS_TIMED_URL);
export const getPdpBaseUrl = getter(QUORLENS_PARAMS.PDP_URL_BASE);
export const getImageBaseUrl = getter(QUORLENS_PARAMS.IMAGE_URL_BASE);
export const getHeroEndpoint = getter(QUORLENS_PARAMS.HERO_ENDPOINT);
export const getCoreAPIURL = getter(QUORLENS_PARAMS.QUORLENS_USER_API);
export const getPrivateSalesWebUrl = getter(QUORLENS_PARAMS.QUORLENS_PRIVATE_SALES_WEB_URL);

export const getPelquinURL = getter(GRAPHQL_PARAMS.GRAPHQL_URL);
export const getClientApiURL = getter(GRAPHQL_PARAMS.CLIENT_API_URL);
export const getSubscriptionsWS = getter(GRAPHQL_PARAMS.SUBSCRIPTIONS_WS);

export const getGetStreamAPIkey = getter(GETSTREAM_PARAMS.GETSTREAM_API_KEY);
export const getGetStreamAPPid = getter(GETSTREAM_PARAMS.GETSTREAM_APP_ID);

export const getAlgoliaOnboardingTopicsIndexNewApp = getter(
  ALGOLIA_SEARCH_INDEXES_NEW_APP.ONBOARDING_TOPICS_INDEX,
);
export const getAlgoliaFollowableTopicsTitleAscNewApp = getter(
  ALGOLIA_SEARCH_INDEXES_NEW_APP.FOLLOWABLE_TOPICS_TITLE_ASC_INDEX,
);
export const getAlgoliaFollowableRankAscNewApp = getter(
  ALGOLIA_SEARCH_INDEXES_NEW_APP.FOLLOWABLE_TOPICS_RANK_ASC_INDEX,
);
export const getAlgoliaFollowableTopicsTitleNewApp = getter(
  ALGOLIA_SEARCH_INDEXES_NEW_APP.FOLLOWABLE_TOPICS_TITLE_INDEX,
);
export const getAlgoliaAuctionsIndex = getter(ALGOLIA_PARAMS.PUBLISHED_AUCTIONS_INDEX);
export const getAlgoliaAuctionsCloseDateDescReplica = getter(
  ALGOLIA_REPLICAS.AUCTIONS_SORTBY_CLOSEDATE_DESC,
);
export const getAlgoliaLotsIndex = getter(ALGOLIA_PARAMS.PUBLISHED_LOTS_INDEX);

export const getAuth0Audience = getter(AUTH0_PARAMS.AUDIENCE);
export const getAuth0DomainUrl = getter(AUTH0_PARAMS.DOMAIN);
export const getAuth0ClientId = getter(AUTH0_PARAMS.CLIENT_ID);
export const getAuth0DbConnectionName = getter(AUTH0_PARAMS.DB_CONNECTION);
export const getCustomClaimNamespace = getter(AUTH0_PARAMS.TOKEN_NAMESPACE);

export const getBrightspotImageUrl = getter(BRIGHTSPOT_PARAMS.BRIGHTSPOT_IMAGE_URL);
export const getBrightspotEnrichedAuctionContent = getter(
  BRIGHTSPOT_PARAMS.BRIGHTSPOT_ENRICHED_AUCTION_CONTENT,
);
export const getBrightspotCatalogueLotWebviewUrl = getter(
  BRIGHTSPOT_PARAMS.BRIGHTSPOT_CATALOGUE_LOT_WEBVIEW_URL,
);
export const getBrightspotPreferredUrl = getter(BRIGHTSPOT_PARAMS.BRIGHTSPOT_PREFERRED_URL);
export const getBrightspotOverview = getter(BRIGHTSPOT_PARAMS.BRIGHTSPOT_OVERVIEW);
export const getBrightspotBasicAuthToken = getter(BRIGHTSPOT_PARAMS.BASIC_AUTHENTICATION_TOKEN);

export const getInvoicesUrl = getter(INVOICES_URL);
export const getProfileUrl = getter(PROFILE_URL);
export const getBenefitsUrl = getter(BENEFITS_URL);
export const getViewingRoomUrl = getter(VIEWING_ROOM_URL);
export const getInvoicesUrlAsync = asyncGetter(INVOICES_URL);
export const getProfileUrlAsync = asyncGetter(PROFILE_URL);
export const getBenefitsUrlAsync = asyncGetter(BENEFITS_URL);
export const getViewingRoomUrlAsync = asyncGetter(VIEWING_ROOM_URL);

export const getTransactionalConsentUrl = getter(TRANSACTIONAL_PARAMS.TRANSACTIONAL_CONSENT_URL);
export const getTransactionalExitUrl = getter(TRANSACTIONAL_PARAMS.EXIT_TRANSACTIONAL_URL);

/** The registration page; its address already ends in a query with the page that it returns to. */
export function getTransactionalBaseUrl(
  showVerifyAccount: boolean,
  origin?: string,
  locale?: string,
): string {
  const base = getValueFromConfig(TRANSACTIONAL_PARAMS.TRANSACTIONAL_URL);
  const from = origin ? `&origin=${origin}` : '';
  const language = locale ? `&locale=${locale}` : '';
  return `${base}&showVerifyAccount=${showVerifyAccount}&app=true${from}${language}`;
}

export const getAlgoliaSearchIndex = (): string =>
  isRelease() ? BRIGHTSPOT_PROD_EN_INDEX : BRIGHTSPOT_STG_EN_INDEX;

/** For the search of the house's web content. */
export const getAlgoliaBspSearchKeys = () => ({
  appId: isRelease() ? ALGOLIA_APP_BRIGHTSPOT_ID : algoliaAppId,
  apiKey: isRelease() ? ALGOLIA_BRIGHTSPOT_PROD_API_KEY : ALGOLIA_BRIGHTSPOT_STG_API_KEY,
  indexName: getAlgoliaSearchIndex(),
});

/** Follows the kind of build, not the environment. */
export const getSegmentKeys = () => ({
  sdkKey: isStoreBuild ? SEGMENT_SDK_KEY_PRODUCTION : SEGMENT_SDK_KEY_STAGING,
});
