import * as AppEnvironment from '@/core/settings/environment';
import { AUTH0_REDIRECT_URI, AUTH0_RESPONSE_TYPE } from '@/core/settings/environmentTable';

const ends = [`${AUTH0_REDIRECT_URI}?${AUTH0_RESPONSE_TYPE}=`, `${AUTH0_REDIRECT_URI}?error=`];

/** Where an address leads from the identity provider's page. */
export function loginDestination(url: string): 'end' | 'bare consent' | 'outside' | 'inside' {
  if (ends.some((end) => url.startsWith(end))) return 'end';
  if (url.startsWith(AppEnvironment.getTransactionalConsentUrl())) {
    return url.includes('hideHeader') ? 'inside' : 'bare consent';
  }
  const isOutside = /^https?:/.test(url) && !url.startsWith(AppEnvironment.getAuth0DomainUrl());
  return isOutside ? 'outside' : 'inside';
}
