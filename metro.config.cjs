const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(process.cwd());

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The app reads and writes queries; the rest of the package would run them.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'graphql' ? 'graphql/language' : name, platform);

// Modules that ask for settings are kept with their values, which may be others by now.
const variables = Object.entries(process.env).filter(([name]) => /^EXPO_PUBLIC_/.test(name));
config.cacheVersion = JSON.stringify([readFileSync('app.json', 'utf8'), variables.sort()]);

module.exports = config;
