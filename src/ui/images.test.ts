const tablesOn = (platform: 'ios' | 'android') => {
  jest.resetModules();
  jest.doMock('react-native', () => ({ Platform: { OS: platform } }));
  return jest.requireActual<typeof import('./images')>('./images');
};

const fileOf = (source: unknown) => (source as { testUri: string }).testUri.split('/').pop();

test('pictures follow the habit of the platform', () => {
  const android = tablesOn('android').images;
  expect([android.closeIcon, android.shareIcon, android.closeX].map(fileOf)).toEqual([
    'android_close_icon.png',
    'share_android.png',
    'closeX.png',
  ]);
  const { images, ImageTable } = tablesOn('ios');
  expect([images.closeIcon, images.shareIcon, ImageTable.closeIconAndroid].map(fileOf)).toEqual([
    'closeX.png',
    'share_ios.png',
    'android_close_icon.png',
  ]);
});
