const esm = ['algoliasearch', '@algolia', '@apollo/client', 'stemmer'];

const app = {
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    `/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|react-navigation|@react-navigation|standard-navigation|@shopify|immer|${esm.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

module.exports = {
  // In `npm test` other checks share the machine's cores.
  testTimeout: 120_000,
  // An app that was started goes on listening.
  forceExit: true,
  testSequencer: './jest.sequencer.cjs',
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/ios',
      testMatch: ['<rootDir>/{src,e2e}/**/*.test.{ts,tsx}'],
      ...app,
    },
    {
      // What is started as a whole is started on both phones.
      displayName: 'android',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/src/app/*.test.tsx'],
      ...app,
    },
    {
      displayName: 'house',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{house,scripts}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
      transformIgnorePatterns: ['/node_modules/(?!stemmer/)'],
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
    },
  ],
};
