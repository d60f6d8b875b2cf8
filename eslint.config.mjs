import { defineConfig } from 'eslint/config';
import expo from 'eslint-config-expo/flat.js';
import globals from 'globals';
import boundaries from 'eslint-plugin-boundaries';

// Kits of the device and of vendors: only the platform layer speaks to them.
const kits = [
  'expo',
  'expo-*',
  'mqtt',
  '@zxing/*',
  'cropperjs',
  'react-native-image-crop-picker',
  '@react-native-documents/*',
  'react-native-webview',
  'react-native-keyboard-controller',
  'react-native-gifted-charts',
  '@react-native-async-storage/*',
  '@react-native-community/*',
];

const below = { data: ['data', 'platform'], components: ['components', 'data', 'platform'] };

export default defineConfig([
  { ignores: ['dist/', 'node_modules/', 'test-results/', 'playwright-report/', 'sandbox/public/'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { boundaries },
    settings: {
      'import/resolver': { typescript: true },
      'boundaries/elements': [
        { type: 'app', pattern: 'src/app' },
        { type: 'route', pattern: 'src/pages/*.ts', mode: 'file' },
        { type: 'family', pattern: 'src/pages/*', capture: ['family'] },
        { type: 'components', pattern: 'src/components' },
        { type: 'data', pattern: 'src/{store,net,utils}' },
        { type: 'platform', pattern: 'src/platform' },
        { type: 'sandbox', pattern: 'sandbox' },
        { type: 'e2e', pattern: 'e2e' },
      ],
    },
    rules: {
      'boundaries/element-types': [
        'error',
        {
          default: 'disallow',
          rules: [
            { from: 'app', allow: ['app', 'family', 'route', ...below.components] },
            { from: 'route', allow: ['route'] },
            { from: 'family', allow: [['family', { family: '${from.family}' }], 'route', ...below.components] },
            { from: 'components', allow: below.components },
            { from: 'data', allow: below.data },
            { from: 'platform', allow: ['platform'] },
            { from: 'sandbox', allow: ['sandbox', 'data'] },
            { from: 'e2e', allow: ['e2e', 'sandbox', 'app', 'data', 'family', 'route'] },
          ],
        },
      ],
      'import/no-duplicates': 'error',
      // React knows this event, the rule does not yet.
      'react/no-unknown-property': ['error', { ignore: ['onScrollEnd'] }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      'no-restricted-imports': ['error', { patterns: [{ group: kits, message: 'Only src/platform speaks to device and vendor kits.' }] }],
    },
  },
  { files: ['tools/**'], languageOptions: { globals: globals.node } },
  { files: ['src/platform/**', 'sandbox/**', 'e2e/**', 'tools/**', '*.config.*'], rules: { 'no-restricted-imports': 'off' } },
  {
    // The sandbox and the browser tests know the app by its types alone.
    files: ['sandbox/**/*.ts', 'e2e/**/*.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': ['error', { patterns: [{ group: ['#/*'], allowTypeImports: true, message: 'Types only.' }] }],
    },
  },
]);
