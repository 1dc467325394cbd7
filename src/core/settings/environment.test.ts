import { STORE_ENVIRONMENT } from '../storageKeys';

/** The environment as a new start of the app finds it. */
async function startWith({ buildType = 'debug', stored }: { buildType?: string; stored?: string }) {
  jest.resetModules();
  const { deviceInfo } =
    jest.requireActual<typeof import('@/platform/deviceInfo')>('@/platform/deviceInfo');
  Object.assign(deviceInfo, { buildType });
  const store = jest.requireActual<typeof import('@/platform/keyValueStore')>(
    '@/platform/keyValueStore',
  );
  await (stored ? store.setItem(STORE_ENVIRONMENT, stored) : store.removeItem(STORE_ENVIRONMENT));
  const Environment = jest.requireActual<typeof import('./environment')>('./environment');
  const table = jest.requireActual<typeof import('./environmentTable')>('./environmentTable');
  return { Environment, table, store };
}

describe('the environment', () => {
  it('is staging in a test build until the stored choice has been read', async () => {
    const { Environment } = await startWith({ stored: 'develop' });
    expect(Environment.getEnvironment()).toBe('staging');
    expect(await Environment.getInvoicesUrlAsync()).toBeUndefined();
    expect(Environment.getEnvironment()).toBe('develop');
  });

  it('stays staging when nothing usable is stored, and keeps a new choice', async () => {
    const { Environment, store } = await startWith({ stored: 'somewhere' });
    expect(await Environment.getEnvironmentFromStorage()).toBe('staging');
    Environment.setRelease();
    expect(Environment.isRelease()).toBe(true);
    expect(await store.getItem(STORE_ENVIRONMENT)).toBe('release');
    expect(Environment.getAlgoliaBspSearchKeys().indexName).toBe('bsp_dotcom_prod_en');
  });

  it('is always release in a store build', async () => {
    const { Environment } = await startWith({ buildType: 'appstore', stored: 'develop' });
    Environment.setDevelop();
    expect(Environment.getEnvironment()).toBe('release');
    expect(await Environment.getEnvironmentFromStorage()).toBe('release');
  });

  it('has every key where it belongs', async () => {
    const { table } = await startWith({});
    const { develop, staging, release } = table.ENVIRONMENT_CONFIG;
    expect([develop, staging, release].map((entry) => Object.keys(entry).length)).toEqual([
      34, 43, 43,
    ]);
    const exit = encodeURIComponent(encodeURIComponent(table.EXIT_TRANSACTIONAL_URL));
    expect(release.TRANSACTIONAL_URL).toMatch(new RegExp(`/buy/register\\?redirect=${exit}$`));
  });

  it('builds the registration address', async () => {
    const { Environment, table } = await startWith({});
    const base = table.ENVIRONMENT_CONFIG.staging.TRANSACTIONAL_URL;
    expect(Environment.getTransactionalBaseUrl(true, '', 'en')).toBe(
      `${base}&showVerifyAccount=true&app=true&locale=en`,
    );
  });
});
