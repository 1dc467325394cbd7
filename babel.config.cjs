module.exports = (api) => {
  // Asked for the platform, babel keeps one configuration for each.
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', isWeb ? { reanimated: false, worklets: false } : {}]],
    // Worklets carry a copy of their source for the phones' second thread; browsers have none.
    plugins: isWeb ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
    // The bundler splits at `import()`; the tests run in Node, which only knows `require` here.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
