module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // The bundler splits at `import()`; the tests run in Node, which only knows `require` here.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
