const { createScriptTransformer } = require('@jest/transform');

let transformer;

exports.setup = async (project) => {
  transformer = await createScriptTransformer(project);
};

/** Writes the compiled file to Jest's cache, and returns the names of the modules that it requires. */
exports.compileFile = (file) => {
  if (!/\.[cm]?[jt]sx?$/.test(file)) return [];
  try {
    const { code } = transformer.transform(file, AS_JEST_DOES);
    return [...code.matchAll(/\b(?:require|requireActual)\(["']([^"']+)["']\)/g)].map(([, name]) => name);
  } catch {
    // A test that loads this file will report the error.
    return [];
  }
};

/** Jest's own options: they are part of the cache's key. */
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
