import { useEffect, useState } from 'react';
import { viewedTrackingTransparencyModalEvent } from '@/analytics/eventBuilders/onboarding';
import { enableAdvertiserTracking } from '@/analytics/facebook';
import { trackEvent } from '@/analytics/tracker';
import { logException, Severity } from '@/core/errors/errorReporting';
import { rememberSeen, wasSeen } from '@/core/seenScreens';
import { deviceSettingKeys } from '@/core/storageKeys';
import { getItem, setItem } from '@/platform/keyValueStore';
import { requestTrackingPermission } from '@/platform/trackingPermission';
import { iosVersion, isAndroid } from '@/utils';

const { appLaunchingNumber, trackingTransparencyWasProcessed } = deviceSettingKeys;

/** Of this run as well: the first one of an installation is 1. */
async function countLaunch(): Promise<number> {
  const stored = await getItem(appLaunchingNumber).catch(() => null);
  const number = parseInt(stored ?? '1', 10);
  await setItem(appLaunchingNumber, String(number + 1)).catch(() => undefined);
  return number;
}

/** The question of iOS whether the app may track its user. */
async function requestPermissions(): Promise<void> {
  await requestTrackingPermission();
  await enableAdvertiserTracking();
  trackEvent(viewedTrackingTransparencyModalEvent());
}

/** A run that asks for anything here shows nothing more by itself. */
async function askFirst(): Promise<boolean> {
  if ((await countLaunch()) < 2) return false;
  const isAsked = iosVersion() < 14 || (await wasSeen(trackingTransparencyWasProcessed));
  if (isAsked) return true;
  // A run that ends while the system asks doesn't ask again.
  rememberSeen(trackingTransparencyWasProcessed);
  requestPermissions().catch(() => undefined);
  return false;
}

let firstLinks: Promise<boolean> | undefined;

/**
 * What home asks by itself goes link by link, once in each run of the app: nothing on the first
 * launch, then the system's question about tracking, and only then whatever else there is.
 */
export const runFirstLinks = (): Promise<boolean> =>
  (firstLinks ??= askFirst().catch((error: unknown) => {
    logException({
      error,
      errorMessage: 'useStartupPromptChain error',
      metadata: { level: Severity.Info },
    });
    return true;
  }));

/** Whether the chain has come to the spotlight. Android never waits for the links before it. */
export function useStartupPromptChain(): boolean {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => void runFirstLinks().then(setPassed), []);
  return hasPassed || isAndroid;
}
