import { deviceInfo } from '@/platform/deviceInfo';
import { crash } from '@/platform/uncaughtErrors';
import { nowInSeconds } from '../deviceClock';
import type { ValueOf } from '../enumeration';
import type { AnyRecord } from '../records';
import * as AppEnvironment from '../settings/environment';
import { BUNDLE_VERSION_NAME, SENTRY_DSN } from '../settings/environmentTable';
import {
  extractBundleVersion,
  fetchCodeBranches,
  getCodePushMetaData,
  getCurrentBranch,
} from '../updateMetadata';
import { beforeBreadcrumb, beforeSend } from './errorFilters';
import * as service from './errorService';
import { traceNavigation } from './requestTracing';

export { addBreadcrumb, setTag } from './errorService';

export const Severity = {
  Info: 'info',
  Warning: 'warning',
  Error: 'error',
  Fatal: 'fatal',
} as const;
export type Severity = ValueOf<typeof Severity>;

/** The levels of `captureException` and its companions. */
export type ErrorSeverity = service.ErrorLevel;

export const Section = {
  Auth: 'auth',
  Bidding: 'bidding',
  Codepush: 'codepush',
  User_Bids: 'user_bids',
  Navigation: 'navigation',
  Notifications: 'notifications',
  Onboarding: 'onboarding',
  Review_Engagment: 'review_engagment',
  Search: 'search',
  Socket: 'socket',
  Startup: 'startup',
  Feeds: 'feeds',
  FYP: 'FYP',
  Delete_Account: 'delete_account',
  Following_Collection: 'following_collection',
  Manage_Interests: 'manage_interests',
  Recommendation: 'recommendation',
  Auction: 'Auction',
  FeatureFlags: 'feature_flags',
  IdUpload: 'id_upload',
} as const;
export type Section = ValueOf<typeof Section>;

/** The sections of `captureException` and its companions. */
export type ErrorSection =
  | 'bidding'
  | 'auth'
  | 'search'
  | 'notifications'
  | 'startup'
  | 'navigation'
  | 'codepush'
  | 'socket'
  | 'upload_id'
  | 'auction'
  | 'lot';

export const Auction_Type = { Timed: 'timed', Live: 'live' } as const;
export type Auction_Type = ValueOf<typeof Auction_Type>;
export const AlertLevel = { High: 'high', low: 'low' } as const;
export type AlertLevel = ValueOf<typeof AlertLevel>;

export const BreadcrumbTypes = {
  auction: 'auction',
  lot: 'lot',
  bidding: 'bidding',
  auth: 'auth',
  uploadId: 'upload_id',
} as const;
type BreadcrumbType = ValueOf<typeof BreadcrumbTypes>;

export type ErrorTags = Partial<Record<'auction.type' | 'section' | 'alertLevel', string>>;
export type CodeLocationContext = ['Code Location', { file: string; method: string }];

export function createTags(
  auctionType?: Auction_Type,
  section?: ErrorSection,
  alertLevel?: AlertLevel,
): ErrorTags {
  return {
    ...(auctionType && { 'auction.type': auctionType }),
    ...(section && { section }),
    ...(alertLevel && { alertLevel }),
  };
}

/** An entry of a report's contexts. */
export const createFileContext = (file: string, method: string): CodeLocationContext => [
  'Code Location',
  { file, method },
];

/** The contexts of a report that says no more than where it was made. */
export const codeLocation = (file: string, method: string): AnyRecord =>
  Object.fromEntries([createFileContext(file, method)]);

export const createContext = (message?: string): AnyRecord =>
  message ? { 'custom error message': { message } } : {};

export const createCustomErrorMessage = (message?: string): AnyRecord | undefined =>
  message ? { 'error message': message } : undefined;

export const createErrorWithMessage = (message: string): Error => new Error(message);

/** Plain values as JSON text; errors as they are, since their JSON text says nothing. */
export function stringifyError(value: unknown): unknown {
  if (value instanceof Error) return value;
  try {
    return JSON.stringify(value) ?? value;
  } catch {
    return value;
  }
}

function report(error: unknown, context: service.CaptureContext): void {
  if (AppEnvironment.isSentryEnabled()) service.captureException(error, context);
}

type ExceptionLog = {
  error: unknown;
  errorMessage?: string;
  metadata: {
    level: Severity;
    tags?: { section: Section };
    contexts?: AnyRecord;
    extra?: AnyRecord;
  };
};

export function logException({ error, errorMessage, metadata }: ExceptionLog): void {
  report(
    typeof error === 'string' ? createErrorWithMessage(error) : error,
    errorMessage ? { ...metadata, extra: createCustomErrorMessage(errorMessage) } : metadata,
  );
}

/** For the rejections of promises, whose values are reported as they are. */
export function capturePromiseException(
  error: unknown,
  message?: string,
  level: ErrorSeverity = 'error',
  tags?: ErrorTags,
  contexts?: AnyRecord,
): void {
  report(error, { level, tags, contexts, extra: createCustomErrorMessage(message) });
}

export function captureException(
  error: unknown,
  ...details: [message?: string, level?: ErrorSeverity, tags?: ErrorTags, contexts?: AnyRecord]
): void {
  capturePromiseException(stringifyError(error), ...details);
}

export function captureExceptionWithErrorMessage(
  message: string,
  ...details: [level?: ErrorSeverity, tags?: ErrorTags, contexts?: AnyRecord]
): void {
  capturePromiseException(createErrorWithMessage(message), message, ...details);
}

type ActionBreadcrumb = { category: BreadcrumbType; message: string; data?: AnyRecord };

export function addActionBreadcrumbReason(
  category: BreadcrumbType,
  message: string,
  data?: AnyRecord,
): void {
  service.addBreadcrumb({
    category,
    message,
    data,
    level: 'info',
    type: 'user',
    timestamp: nowInSeconds(),
  });
}

export function addActionBreadcrumb(breadcrumb: ActionBreadcrumb): void;
export function addActionBreadcrumb(
  category: BreadcrumbType,
  message: string,
  data?: AnyRecord,
): void;
export function addActionBreadcrumb(
  first: ActionBreadcrumb | BreadcrumbType,
  message = '',
  data?: AnyRecord,
): void {
  if (typeof first === 'string') addActionBreadcrumbReason(first, message, data);
  else addActionBreadcrumbReason(first.category, first.message, first.data);
}

/** Names a pressed element, by its touch label. */
export function addTouchBreadcrumb(label: string): void {
  service.addBreadcrumb({
    category: 'touch',
    message: `Touch event within element: ${label}`,
    level: 'info',
    type: 'user',
    timestamp: nowInSeconds(),
  });
}

/** Arguments of a screen that a breadcrumb may show: ids and where the client came from. */
const isHarmless = ([name, value]: [string, unknown]) =>
  /^(source|id|\w+Id)$/.test(name) && ['string', 'number'].includes(typeof value);

/** To be told of every screen that the client comes to. */
export function addNavigationBreadcrumb(screenName: string, screenArguments: AnyRecord = {}): void {
  if (!traceNavigation(screenName)) return;
  service.addBreadcrumb({
    category: 'navigation',
    message: `Navigated to ${screenName}`,
    data: { params: Object.fromEntries(Object.entries(screenArguments).filter(isHarmless)) },
    level: 'info',
    timestamp: nowInSeconds(),
  });
}

export const setUser = (userId: string): void => service.setUser({ id: userId });
export const clearUser = (): void => service.setUser(undefined);

/** A develop build also counts as staging. */
const environment = AppEnvironment.isRelease() ? 'release' : 'staging';

async function tagRunningUpdate(): Promise<void> {
  const metadata = await getCodePushMetaData();
  service.setTag('app.version', `${deviceInfo.appVersion} (${extractBundleVersion(metadata)})`);
  if (AppEnvironment.isRelease()) {
    service.setTag('app.branch', 'master');
  } else if (metadata) {
    const [running] = getCurrentBranch(metadata, await fetchCodeBranches());
    if (running) service.setTag('app.branch', running.branch);
  }
}

/** Starts at once; what runs is told by tags that follow as soon as they are known. */
export function initialize(): void {
  if (!AppEnvironment.isSentryEnabled()) return;
  service.start({
    address: SENTRY_DSN,
    release: BUNDLE_VERSION_NAME,
    environment,
    dist: environment,
    debug: !AppEnvironment.isRelease(),
    tracesSampleRate: 0.2,
    tracePropagationTargets: [/localhost/, /^\//, /^https:\/\//],
    maxValueLength: 1000,
    beforeSend,
    beforeBreadcrumb,
  });
  tagRunningUpdate().catch((error: unknown) =>
    debugLog('Failed to set custom tags on Sentry', error),
  );
}

export function callJSCrash(): void {
  if (AppEnvironment.isSentryEnabled()) {
    service.captureException(createErrorWithMessage('Test error from my account'));
  }
}

export function callNativeCrash(): void {
  if (AppEnvironment.isSentryEnabled()) crash();
}

/** The way into a debug log, which is off in every build. */
export function debugLog(_message: string, _data?: unknown): void {}
