const preset = require('jest-expo/jest-preset');

const moduleNameMapper = { '^#/(.*)$': '<rootDir>/src/$1' };

// Packages that give React Native their untranslated modules.
const untranslated = 'immer|redux|reselect|react-redux|@reduxjs|subsrt-ts';

module.exports = {
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      resolver: '<rootDir>/tools/jest-resolver.js',
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
      moduleNameMapper: {
        ...moduleNameMapper,
        '^@react-native-async-storage/async-storage$':
          '@react-native-async-storage/async-storage/jest/async-storage-mock',
        '^react-native-keyboard-controller$': 'react-native-keyboard-controller/jest',
      },
      transformIgnorePatterns: preset.transformIgnorePatterns.map((ignored) =>
        ignored.replace('(?!(', `(?!(${untranslated}|`),
      ),
    },
    {
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{sandbox,tools}/**/*.test.ts'],
      moduleNameMapper,
    },
  ],
};
