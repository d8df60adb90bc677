const { getSentryExpoConfig } = require('@sentry/react-native/metro');

/** For the phones' bundles. The browser form is built with `vite.config.mjs`. */
const config = getSentryExpoConfig(__dirname, {
  // Recordings of what the browser's page looked like, which no phone makes.
  includeWebReplay: false,
});

// A module runs when something of it is first used: the first screen needs few of them. What has to run at the start,
// `src/index.ts` uses there or imports by its path alone. One thing to know: where a module passes on what a package gives
// it (`export … from`, `const ours = theirs`), the bundle gets that package's CommonJS build, perhaps beside the other one.
const transform = {
  experimentalImportSupport: true,
  inlineRequires: true,
  nonInlinedRequires: [
    // Metro's own list.
    'react',
    'react/jsx-runtime',
    'react/jsx-dev-runtime',
    'react-compiler-runtime',
    'react-native',
    // It is large, and would be there twice.
    '@sentry/core',
  ],
};
config.transformer.getTransformOptions = async () => ({ transform });

module.exports = config;
