const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

/**
 * Sentry marks each bundle, so that a report finds its source maps. The mark takes a stack trace, for which a browser
 * reads the whole script a second time. Only phones send reports, so the page goes without.
 */
const forPhones = (addMark) => (bundle) =>
  bundle.graph.transformOptions.platform === 'web' ? bundle.premodules : addMark(bundle);

const config = getSentryExpoConfig(__dirname, {
  getDefaultConfig: (root, { unstable_beforeAssetSerializationPlugins: marks, ...options }) =>
    getDefaultConfig(root, { ...options, unstable_beforeAssetSerializationPlugins: marks.map(forPhones) }),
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
