import type { ComponentProps } from 'react';
import { hideQuorlensHeaderFooterJs, hideTargetedPopups } from '@/core/vocabulary/constants';
import { AwaitedHeader, useAuthHeader } from '@/navigation/SitePage';
import { WebViewScreen } from '@/navigation/WebViewScreen';

type ProgrammePageProps = Omit<ComponentProps<typeof WebViewScreen>, 'headers' | 'injectedJS'>;

/** A page about the programme for the house's best clients, without what frames it on the site. */
export function ProgrammePage(props: ProgrammePageProps) {
  const headers = useAuthHeader();
  if (!headers) return <AwaitedHeader />;
  const injectedJS = `${hideQuorlensHeaderFooterJs}${hideTargetedPopups}true;`;
  return <WebViewScreen {...props} headers={headers} injectedJS={injectedJS} />;
}
