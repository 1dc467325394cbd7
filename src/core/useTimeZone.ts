import { useSyncExternalStore } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { getTimeZone } from './dates';

/** The device's zone. Clients travel with the app: it may be another when they come back to it. */
export const useTimeZone = (): string => useSyncExternalStore(onAppStateChange, getTimeZone);
