/** The folders of src/ from the bottom up: each may import only what stands before it in this list. */
const layers = [
  'platform',
  'core',
  'localisation',
  'ui',
  'api',
  'session',
  'analytics',
  'auction',
  'navigation',
  'login',
  'updates',
  'lots',
  'search',
  'utils',
  'following',
  'bidding',
  'room',
  'catalogue',
  'collections',
  'home',
  'retail',
  'devtools',
  'account',
  'app',
];

const upward = layers.map((layer, index) => ({
  name: `${layer}-knows-only-what-lies-below`,
  severity: 'error',
  from: { path: `^src/${layer}/` },
  to: { path: '^src/', pathNot: `^src/(${layers.slice(0, index + 1).join('|')})/` },
}));

module.exports = {
  forbidden: [
    { name: 'no-cycles', severity: 'error', from: {}, to: { circular: true } },
    ...upward,
    {
      name: 'every-folder-has-its-layer',
      severity: 'error',
      from: { path: '^src/', pathNot: `^src/(${layers.join('|')})/` },
      to: {},
    },
    {
      name: 'texts-are-a-leaf',
      severity: 'error',
      from: { path: '^src/localisation/(tables/|translations)' },
      to: { path: '^src/', pathNot: '^src/localisation/' },
    },
    {
      name: 'events-go-through-their-functions',
      comment: 'Those of screenAnalytics and searchAnalytics are silent about test auctions.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/analytics/' },
      to: { path: '^src/analytics/(client|eventService)\\.ts$' },
    },
    {
      name: 'app-and-house-are-strangers',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^(house|e2e|bench|scripts)/' },
    },
    {
      name: 'moment-comes-from-core',
      comment: 'src/core/moment.ts brings the zones along, in a small table.',
      severity: 'error',
      from: { path: '^(src|house)/', pathNot: '^src/core/moment.ts$' },
      to: { path: 'node_modules/moment' },
    },
    { name: 'nothing-unresolved', severity: 'error', from: {}, to: { couldNotResolve: true } },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      extensions: ['.ts', '.tsx', '.web.ts', '.web.tsx', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
    },
  },
};
