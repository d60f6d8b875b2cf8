import { defineConfig } from 'eslint/config';
import expo from 'eslint-config-expo/flat.js';
import globals from 'globals';
import boundaries from 'eslint-plugin-boundaries';

// Modules of the device and SDKs of vendors: only the platform layer imports them.
const deviceModules = [
  'expo',
  'expo-*',
  'mqtt',
  'hls.js',
  'socket.io-client',
  'react-native-view-shot',
  'react-native-volume-manager',
  '@zxing/*',
  'cropperjs',
  'react-native-image-crop-picker',
  '@react-native-documents/*',
  'react-native-webview',
  'react-native-keyboard-controller',
  'react-native-chart-kit',
  'react-native-tab-view',
  '@react-native-async-storage/*',
  '@react-native-community/*',
];

// What code of each layer may import: its own layer and those below.
const platform = ['platform', 'config'];
const basics = ['basics', ...platform];
const net = ['net', ...basics];
const store = ['store', ...net];
const components = ['components', ...basics];
const features = ['feature', ...store, 'components'];
const layers = (...types) => ({ to: { element: { types } } });
const allow = (type, ...allowed) => ({ from: { element: { type } }, allow: allowed });
const routeFiles = { to: { file: { categories: 'route' } } };
const ownFamily = { to: { element: { type: 'family', captured: { family: '{{ from.element.captured.family }}' } } } };

// Code that drops failures in silence.
const handler = 'CallExpression[callee.property.name="catch"] > :function';
const nothing = ':matches(Identifier[name="undefined"], Literal[raw="null"])';
const onlyReturn = `:matches(${handler}, CatchClause) > BlockStatement[body.length=1] > ReturnStatement`;
const silentCatches = [
  `:matches(${handler}, CatchClause) > BlockStatement[body.length=0]`,
  `${handler} > ${nothing}`,
  `${onlyReturn}[argument=null]`,
  `${onlyReturn} > ${nothing}`,
  'MemberExpression[object.name="Promise"][property.name="allSettled"]',
];

export default defineConfig([
  { ignores: ['dist/', 'node_modules/', 'test-results/', 'playwright-report/', 'sandbox/public/'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { boundaries },
    settings: {
      'import/resolver': { typescript: true },
      'boundaries/dependency-nodes': ['import', 'export', 'dynamic-import', 'require'],
      'boundaries/elements': [
        { type: 'app', pattern: 'src/app' },
        { type: 'family', pattern: 'src/pages/*', capture: ['family'] },
        { type: 'feature', pattern: 'src/features/*' },
        { type: 'basics', pattern: 'src/{theme,navigation,loading,utils}' },
        ...['components', 'store', 'net', 'platform', 'config'].map((type) => ({ type, pattern: `src/${type}` })),
        { type: 'sandbox', pattern: 'sandbox' },
        { type: 'e2e', pattern: 'e2e' },
      ],
      'boundaries/files': [{ category: 'route', pattern: 'src/pages/*.ts' }],
    },
    rules: {
      'boundaries/dependencies': [
        'error',
        {
          default: 'disallow',
          policies: [
            allow('app', layers('app', 'family', ...features), routeFiles),
            { from: { file: { categories: 'route' } }, allow: routeFiles },
            allow('family', ownFamily, routeFiles, layers(...features)),
            allow('feature', layers(...features)),
            allow('components', layers(...components)),
            allow('store', layers(...store)),
            allow('net', layers(...net)),
            allow('basics', layers(...basics)),
            allow('platform', layers(...platform)),
            allow('config', layers('config')),
            allow('sandbox', layers('sandbox', 'net', 'config')),
            allow('e2e', layers('e2e', 'sandbox', 'app', 'family', ...features), routeFiles),
            {
              from: { element: { types: ['!feature', '!components'] } },
              disallow: { to: { element: { types: ['feature', 'components'], fileInternalPath: '!index.ts' } } },
              message: 'Import it from its index.',
            },
          ],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ImportDeclaration[source.value=/^#.net.endpoints.older/] > ImportSpecifier',
          message: 'These calls complete on a refusal, too: import * as older, so that the call says so.',
        },
        {
          selector: 'MemberExpression[object.name="Animated"][property.name=/^(ScrollView|SectionList|Image)$/]',
          message: 'The browser build leaves it out (tools/slimmer).',
        },
        {
          selector: 'BinaryExpression[operator=/^[!=]==$/][right.value=1000]',
          message: 'Use isSuccess or isRefused of #/net/returnCodes.',
        },
        ...silentCatches.map((selector) => ({
          selector,
          message: 'Use reportError of #/platform/reportError, which tells of the failure in development.',
        })),
      ],
      // The compiler checks this, too, in a fraction of the time.
      'import/namespace': 'off',
      // The bundler may copy an export's first value (see metro.config.js). Export an object, and change its fields.
      'import/no-mutable-exports': 'error',
      'import/no-duplicates': 'error',
      'import/order': [
        'error',
        {
          alphabetize: { order: 'asc', caseInsensitive: true },
          named: true,
          pathGroups: [{ pattern: '#/**', group: 'external', position: 'after' }],
          pathGroupsExcludedImportTypes: [],
        },
      ],
      // React knows this event, the rule does not yet.
      'react/no-unknown-property': ['error', { ignore: ['onScrollEnd'] }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      'no-restricted-imports': [
        'error',
        { patterns: [{ group: deviceModules, message: 'Only src/platform imports device modules and vendor SDKs.' }] },
      ],
    },
  },
  {
    // The compiler knows the browser's names everywhere; phones have none of these.
    files: ['src/**'],
    ignores: ['**/*.web.*', 'src/config/**'],
    rules: {
      'no-restricted-globals': [
        'error',
        'window',
        'document',
        'navigator',
        'location',
        'localStorage',
        'crypto',
        'DOMParser',
      ],
      'no-restricted-properties': [
        'error',
        ...['DisplayNames', 'ListFormat', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'].map((property) => ({
          object: 'Intl',
          property,
        })),
      ],
    },
  },
  { files: ['tools/**', '*.config.js'], languageOptions: { globals: globals.node } },
  { files: ['phones/*.js'], languageOptions: { globals: { ...globals.node, ...globals.jest } } },
  {
    files: ['src/platform/**', 'sandbox/**', 'e2e/**', 'phones/**', 'tools/**', '*.config.*'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    // The sandbox and the browser tests know the app by its types alone.
    files: ['sandbox/**/*.ts', 'e2e/**/*.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns: [{ group: ['#/*'], allowTypeImports: true, message: 'Types only.' }] },
      ],
      'no-restricted-syntax': 'off',
    },
  },
]);
