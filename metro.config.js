const { getSentryExpoConfig } = require('@sentry/react-native/metro');

/** Builds the phones' bundles. The browser build uses `vite.config.mjs`. */
const config = getSentryExpoConfig(__dirname, {
  // Session replay is for browsers only, and phones would bundle it too.
  includeWebReplay: false,
});

// Modules are evaluated when they are first used, since the first screen needs few of them. What has to run
// at the start is used or imported for its side effects in `src/index.ts`. Beware of re-exporting a package
// (`export … from`, `const ours = theirs`): the bundle then gets the package's CommonJS build, perhaps in
// addition to the other one.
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
    // It is large, and would be bundled twice.
    '@sentry/core',
  ],
};
config.transformer.getTransformOptions = async () => ({ transform });

module.exports = config;
