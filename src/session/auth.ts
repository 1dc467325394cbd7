import type { TokenInfo } from './tokenRequest';

export {
  getToken,
  hasToken,
  isLoggedIn,
  logout,
  startRefreshPromise,
  retryTokenRefresh,
  useClientState,
  useIsLoggedIn,
  useIsTokenMissing,
  useToken,
  useTokenInfo,
} from './authService';

/** Lets a page of the house's site know the client. */
export const getAuthHeaderForWebview = (tokenInfo?: TokenInfo) => ({
  'X-QRV-Auth': tokenInfo?.idToken ?? '',
});
