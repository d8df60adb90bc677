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

// The page runs a module when it is first used: its first screen needs few of them. On phones some have to run at the
// start, such as the one that receives positions in the background. One thing to know: where a module passes on a
// package's names (`export … from`), the page gets that package's CommonJS build, perhaps beside the other one.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
});

module.exports = config;
