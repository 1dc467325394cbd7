import { useEffect, useState } from 'react';
import { getAppVersion, isAndroid } from './devices';
import * as AppEnvironment from './settings/environment';
import { getCodePushMetaData } from './updateMetadata';
import {
  appPlatformAndroid,
  appPlatformIOS,
  appVersionParam,
  isMobileParam,
} from './vocabulary/constants';

/*
 * The house's account pages are told that they are shown in the app, and in which version of it.
 * An app without an update of its script runs the one from the store.
 */

export const isMobile = `?${isMobileParam}`;

export const versionForPlatform = (update: string | undefined, platform: string): string =>
  `${platform}-${getAppVersion}-${update ?? 'store'}`;

export function version(update?: string): string {
  const platform = isAndroid ? appPlatformAndroid : appPlatformIOS;
  return `&${appVersionParam}=${versionForPlatform(update, platform)}`;
}

type Address = string | undefined;

/** The address is taken once: a later change of the environment doesn't move an open account. */
function accountPage(read: () => Address, readStored: () => Promise<Address>) {
  // The develop environment has no account pages but the profile.
  const address = read() ?? AppEnvironment.getProfileUrl();
  const stored = readStored().then((found) => found ?? AppEnvironment.getProfileUrlAsync());
  return {
    url: () => address + isMobile,
    urlAsync: () => stored,
    versioned: (update?: string) => address + isMobile + version(update),
    versionedAsync: async (update?: string) => (await stored) + isMobile + version(update),
  };
}

export const {
  url: getInvoicesUrl,
  urlAsync: getInvoicesUrlAsync,
  versioned: getInvoicesUrlVersioned,
  versionedAsync: getInvoicesUrlVersionedAsync,
} = accountPage(AppEnvironment.getInvoicesUrl, AppEnvironment.getInvoicesUrlAsync);

export const {
  url: getProfileUrl,
  urlAsync: getProfileUrlAsync,
  versioned: getProfileUrlVersioned,
  versionedAsync: getProfileUrlVersionedAsync,
} = accountPage(AppEnvironment.getProfileUrl, AppEnvironment.getProfileUrlAsync);

export const {
  url: getViewingRoomUrl,
  urlAsync: getViewingRoomUrlAsync,
  versioned: getViewingRoomUrlVersioned,
  versionedAsync: getViewingRoomUrlVersionedAsync,
} = accountPage(AppEnvironment.getViewingRoomUrl, AppEnvironment.getViewingRoomUrlAsync);

// The running update

export const chopFirstChar = (text: string): string => text.slice(1);

/** The label of the running update; none until it is known, and none without an update. */
export function useVersion(): string | undefined {
  const [label, setLabel] = useState<string>();
  useEffect(() => {
    getCodePushMetaData().then(
      (update) => setLabel(update?.label),
      () => {},
    );
  }, []);
  return label;
}

/** The label without the letter before its number. */
export function useVersionNumber(): string | undefined {
  const label = useVersion();
  return label === undefined ? undefined : chopFirstChar(label);
}
