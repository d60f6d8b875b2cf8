const preset = require('jest-expo/jest-preset');

// Tests always run against the sandbox, also in a terminal that is set up for a release.
delete process.env.EXPO_PUBLIC_SERVICES_ORIGIN;

const moduleNameMapper = { '^#/(.*)$': '<rootDir>/src/$1' };

// Packages that come as modules which Jest cannot read untranslated.
const untranslated =
  '@noble|htmlparser2|domhandler|domutils|dom-serializer|domelementtype|entities|immer|mqtt|redux|reselect|react-redux|@reduxjs|subsrt-ts';

/** The tests meet the stand-ins of the vendors' SDKs, as a sandbox build does. */
const withStandIns = (extensions) => ['sandbox.ts', 'sandbox.tsx', ...extensions];

const app = {
  displayName: 'app',
  preset: 'jest-expo',
  resolver: '<rootDir>/tools/jest-resolver.js',
  testEnvironment: '<rootDir>/tools/jest-environment.js',
  setupFiles: ['<rootDir>/tools/jest-setup.js'],
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  moduleFileExtensions: withStandIns(['ts', 'tsx', 'js', 'jsx', 'json']),
  moduleNameMapper: {
    ...moduleNameMapper,
    '^@react-native-async-storage/async-storage$': '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^react-native-keyboard-controller$': '<rootDir>/phones/keyboard.ts',
    '^expo-audio$': '<rootDir>/phones/audio.ts',
    '^expo-file-system$': '<rootDir>/phones/fileSystem.ts',
    '^expo-video$': '<rootDir>/phones/video.ts',
  },
  transformIgnorePatterns: preset.transformIgnorePatterns.map((ignored) =>
    ignored.replace('(?!(', `(?!(${untranslated}|`),
  ),
};

/** The whole app, as one of the two systems runs it. */
const phone = (system) => ({
  ...app,
  displayName: system,
  preset: `jest-expo/${system}`,
  moduleFileExtensions: withStandIns(require(`jest-expo/${system}/jest-preset`).moduleFileExtensions),
  testMatch: ['<rootDir>/phones/**/*.test.tsx'],
  testEnvironment: '<rootDir>/phones/Environment.js',
  setupFiles: [...app.setupFiles, '<rootDir>/phones/nativeModules.js'],
  // React Native's stand-ins note each call, with all that was drawn.
  clearMocks: true,
  moduleNameMapper: { '\\.(jpe?g|png|svg)$': '<rootDir>/phones/picture.json', ...app.moduleNameMapper },
});

module.exports = {
  globalSetup: '<rootDir>/tools/jest-global-setup.js',
  // A high limit costs passing tests no time.
  testTimeout: 60_000,
  projects: [
    app,
    phone('android'),
    phone('ios'),
    {
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{sandbox,tools}/**/*.test.ts'],
      moduleNameMapper,
    },
  ],
};
