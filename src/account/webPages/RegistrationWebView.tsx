import { useEffect, useEffectEvent } from 'react';
import type { ScreenProps } from '@/navigation/screenArguments';
import { SitePage } from '@/navigation/SitePage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    RegistrationWebView: { url: string; onBack: () => void };
  }
}

const noHeaders = {};

/** A page to which the login leads: terms, help and the like. */
export function RegistrationWebView({ url, onBack }: ScreenProps<'RegistrationWebView'>) {
  const leave = useEffectEvent(onBack);
  useEffect(() => () => leave(), []);
  return <SitePage url={url} headers={noHeaders} />;
}
