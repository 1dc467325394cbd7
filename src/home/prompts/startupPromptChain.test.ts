const mockDevice = new Map<string, string>();
const mockAsk = jest.fn(async () => 'authorized');

jest.mock('@/core/devices', () => ({
  ...jest.requireActual('@/core/devices'),
  iosVersion: () => 17,
}));
jest.mock('@/platform/keyValueStore', () => ({
  getItem: async (key: string) => mockDevice.get(key) ?? null,
  setItem: async (key: string, text: string) => void mockDevice.set(key, text),
}));
jest.mock('@/platform/trackingPermission', () => ({ requestTrackingPermission: mockAsk }));

/** Home comes up twice in a new run of the app. */
async function startApp() {
  let chain!: typeof import('./startupPromptChain');
  jest.isolateModules(() => {
    chain = jest.requireActual('./startupPromptChain');
  });
  await chain.runFirstLinks();
  const hasPassed = await chain.runFirstLinks();
  return { hasPassed, questions: mockAsk.mock.calls.length };
}

it('asks nothing on the first launch, then about tracking alone, then lets the spotlight come', async () => {
  expect(await startApp()).toEqual({ hasPassed: false, questions: 0 });
  expect(await startApp()).toEqual({ hasPassed: false, questions: 1 });
  expect(await startApp()).toEqual({ hasPassed: true, questions: 1 });
});
