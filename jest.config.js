const { resolveBabelOptions } = require('jest-expo/src/resolveBabelOptions');

const expo = resolveBabelOptions(__dirname);
const babel = { ...expo, plugins: [require.resolve('./test/dynamicImports')] };
// The application is tested as phones run it: compiled by the React Compiler, and for Hermes. That leaves classes as they
// are, whose methods fail when they are called without their object.
const compiled = { ...babel, caller: { ...babel.caller, supportsReactCompiler: true, engine: 'hermes' } };
// Code for phones is taken apart much further than Node needs, which makes it several times slower.
const forNode = { ...babel, caller: { ...babel.caller, platform: 'web', isServer: true } };
const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  // For tests that hang: on a busy machine, others may take many times as long as usual.
  testTimeout: 120_000,
  // A process that has grown larger is replaced between two tests. It would take so long to end that Jest, on a busy
  // machine, would kill it and suspect the tests.
  workerIdleMemoryLimit: '700MB',
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      globalSetup: '<rootDir>/test/compile.js',
      testEnvironment: '<rootDir>/test/environment.js',
      resolver: '<rootDir>/test/resolver.js',
      transform: { '\\.m?[jt]sx?$': ['babel-jest', compiled] },
      setupFiles: ['<rootDir>/test/mocks.js'],
      setupFilesAfterEnv: ['<rootDir>/test/network.js', '<rootDir>/test/logged.ts'],
      moduleNameMapper: alias,
      fakeTimers: { enableGlobally: true },
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
    },
    {
      displayName: 'server',
      testEnvironment: 'node',
      setupFilesAfterEnv: ['<rootDir>/test/logged.ts'],
      transform: { '\\.[jt]sx?$': ['babel-jest', forNode] },
      moduleNameMapper: alias,
      testMatch: ['<rootDir>/{server,tools}/**/*.test.ts'],
    },
    {
      displayName: 'journeys',
      testEnvironment: 'node',
      transform: { '\\.[jt]sx?$': ['babel-jest', forNode] },
      moduleNameMapper: alias,
      testMatch: ['<rootDir>/e2e/**/*.test.ts'],
      globalSetup: '<rootDir>/e2e/setup.ts',
    },
  ],
};
