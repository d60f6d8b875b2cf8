const moduleNameMapper = { '^#/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  projects: [
    { displayName: 'app', preset: 'jest-expo', testMatch: ['<rootDir>/src/**/*.test.ts?(x)'], moduleNameMapper },
    { displayName: 'node', testEnvironment: 'node', testMatch: ['<rootDir>/{sandbox,tools}/**/*.test.ts'], moduleNameMapper },
  ],
};
