const mockDevice = new Map<string, string>();
let mockPermission = 'not-determined';
let mockAnswer = 'authorized';
const mockAsk = jest.fn(async () => (mockPermission = mockAnswer));

jest.mock('@/core/devices', () => ({
  ...jest.requireActual('@/core/devices'),
  iosVersion: () => 17,
}));
jest.mock('@/platform/keyValueStore', () => ({
  getItem: async (key: string) => mockDevice.get(key) ?? null,
  setItem: async (key: string, text: string) => void mockDevice.set(key, text),
}));
jest.mock('@/platform/trackingPermission', () => ({
  requestTrackingPermission: mockAsk,
  getTrackingPermission: async () => mockPermission,
}));

/** Home comes up twice in a new run of the app. */
async function startApp() {
  let chain!: typeof import('./startupPromptChain');
  let facebook!: typeof import('@/analytics/facebook');
  jest.isolateModules(() => {
    chain = jest.requireActual('./startupPromptChain');
    facebook = jest.requireActual('@/analytics/facebook');
  });
  await facebook.init(true);
  const isFollowed = [await facebook.getAdvertiserTrackingEnabled()];
  await chain.runFirstLinks();
  const hasPassed = await chain.runFirstLinks();
  await new Promise((resolve) => setTimeout(resolve));
  isFollowed.push(await facebook.getAdvertiserTrackingEnabled());
  return { hasPassed, questions: mockAsk.mock.calls.length, isFollowed };
}

beforeEach(() => {
  mockDevice.clear();
  mockAsk.mockClear();
  mockPermission = 'not-determined';
});

it('asks nothing on the first launch, then about tracking alone, then lets the spotlight come', async () => {
  expect(await startApp()).toMatchObject({ hasPassed: false, questions: 0 });
  expect(await startApp()).toMatchObject({ hasPassed: false, questions: 1 });
  expect(await startApp()).toMatchObject({ hasPassed: true, questions: 1 });
});

it.each([
  ['authorized', true],
  ['denied', false],
])(
  'follows nobody into other apps before the answer, which counts at once: %s',
  async (answer, isFollowed) => {
    mockAnswer = answer;
    expect(await startApp()).toMatchObject({ isFollowed: [false, false] });
    expect(await startApp()).toMatchObject({ questions: 1, isFollowed: [false, isFollowed] });
    expect(await startApp()).toMatchObject({ isFollowed: [isFollowed, isFollowed] });
  },
);
