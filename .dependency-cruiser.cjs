/**
 * Layers from the bottom up: a folder may import only what stands before it in this list. All other
 * folders are features, which lie above them.
 */
const layers = [
  'platform',
  'core',
  'localisation',
  'api',
  'session',
  'analytics',
  'auction',
  'ui',
  'navigation',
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
      name: 'only-app-wires-the-features',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/app/' },
      to: { path: '^src/app/' },
    },
    {
      name: 'texts-are-a-leaf',
      severity: 'error',
      from: { path: '^src/localisation/(tables/|translations)' },
      to: { path: '^src/', pathNot: '^src/localisation/' },
    },
    {
      name: 'app-and-house-are-strangers',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^(house|e2e|bench|scripts)/' },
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
