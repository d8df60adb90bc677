const { createScriptTransformer } = require('@jest/transform');

let transformer;

exports.setup = async (project) => {
  transformer = await createScriptTransformer(project);
};

/** Leaves the compiled file in Jest's cache, and names the modules that it asks for. */
exports.compileFile = (file) => {
  if (!/\.[cm]?[jt]sx?$/.test(file)) return [];
  try {
    const { code } = transformer.transform(file, AS_JEST_DOES);
    return [...code.matchAll(/\b(?:require|requireActual)\(["']([^"']+)["']\)/g)].map(([, name]) => name);
  } catch {
    // A test that really loads it will tell.
    return [];
  }
};

/** The options are part of the cache's key. */
const AS_JEST_DOES = {
  isInternalModule: false,
  supportsDynamicImport: false,
  supportsExportNamespaceFrom: false,
  supportsStaticESM: false,
  supportsTopLevelAwait: false,
  collectCoverage: false,
  collectCoverageFrom: [],
  coverageProvider: 'babel',
};
