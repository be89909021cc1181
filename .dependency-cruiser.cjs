/*
 * Imports point down only: shell, screens, components, feature data, core, platform. ARCHITECTURE.md
 * has the picture.
 */
const TEST = '([.]test[.]tsx?$|^src/testing/)';
/** The layer of a feature that the components may read, and that other features go through. */
const DATA = '(api|state|records|data)([.]ts$|/)';
const FEATURE_DATA = `^src/features/[^/]+/${DATA}`;
/** Looks only, known to everybody. */
const LEAVES = '^src/components/theme/tokens[.]ts$';
/** Packages that draw; every other one with a device or a vendor behind it stays in the platform. */
const DRAWING = 'expo-(image|status-bar|linear-gradient)(/|$)';
const DEVICE = [
  'expo',
  'expo-[^/]+',
  '@expo/(?!vector-icons)[^/]+',
  '@react-native-(async-storage|community|firebase)/[^/]+',
  'firebase',
  '@firebase/[^/]+',
  '@(twilio|stripe|sentry)/[^/]+',
  'react-native-webview',
].join('|');

const rule = (name, comment, from, to) => ({ name, comment, severity: 'error', from, to });

module.exports = {
  forbidden: [
    rule(
      'platform-is-the-ground',
      'The platform knows nothing of the app above it.',
      { path: '^src/platform/', pathNot: TEST },
      { path: '^src/', pathNot: ['^src/platform/', LEAVES] },
    ),
    rule(
      'core-below-features',
      'What core needs of a feature or a component, that one registers there.',
      { path: '^src/core/', pathNot: TEST },
      { path: ['^src/features/', '^src/components/'], pathNot: LEAVES },
    ),
    rule(
      'shell-on-top',
      'The shell knows every feature; nobody knows the shell. The index publishes its menu.',
      { path: '^src/', pathNot: ['^src/shell/', '^src/components/index[.]ts$', TEST] },
      { path: '^src/shell/' },
    ),
    rule(
      'feature-data-below-components',
      'State, server calls and records draw nothing.',
      { path: FEATURE_DATA, pathNot: TEST },
      { path: ['^src/components/', '^src/features/'], pathNot: [FEATURE_DATA, LEAVES] },
    ),
    rule(
      'components-below-screens',
      'Components read the data of a feature. What it draws they may only load late, by import().',
      { path: '^src/components/', pathNot: TEST },
      { path: '^src/features/', pathNot: FEATURE_DATA, dynamic: false },
    ),
    rule(
      'features-by-their-front-door',
      'A feature uses another one through its index or its data.',
      { path: '^src/features/([^/]+)/', pathNot: TEST },
      {
        path: '^src/features/',
        pathNot: ['^src/features/$1/', '^src/features/[^/]+/index[.]tsx?$', FEATURE_DATA],
      },
    ),
    rule(
      'devices-behind-the-platform',
      'Vendor and device packages have one small interface each in src/platform.',
      { path: '^src/', pathNot: ['^src/platform/', TEST] },
      { path: `^(node_modules/)?(${DEVICE})(/|$)`, pathNot: DRAWING },
    ),
    rule(
      'app-stands-alone',
      'The sandbox, the tools and what only tests use are no part of the app.',
      { path: '^(src/|configs/|index[.]ts)', pathNot: TEST },
      { path: '^(sandbox|tools|e2e|bench|src/testing)/' },
    ),
    rule(
      'no-circles',
      'Modules that load each other read undefined values at start.',
      {},
      {
        circular: true,
        viaOnly: { dependencyTypesNot: ['type-only', 'dynamic-import'] },
      },
    ),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '[.](png|jpe?g|gif|svg|ttf|otf|json|mp4|mp3)$' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      extensions: ['.ts', '.tsx', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'default'],
      mainFields: ['react-native', 'module', 'main'],
    },
  },
};
