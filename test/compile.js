const { createHash } = require('node:crypto');
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const { availableParallelism } = require('node:os');
const { join } = require('node:path');
const { default: Runtime } = require('jest-runtime');
const { Worker } = require('jest-worker');

/**
 * Fills Jest's cache with everything that the application's tests load, once after each change of packages or
 * settings. Compiled during the tests, it would make them run into their timeouts.
 */
module.exports = async (_, project) => {
  const packages = readFileSync(join(project.rootDir, 'package-lock.json'));
  const state = createHash('sha1').update(JSON.stringify(project)).update(packages).digest('hex');
  const mark = join(project.cacheDirectory, `compiled-${state}`);
  if (existsSync(mark)) return;

  console.log('Compiling for tests: the first time takes a minute.');
  const numWorkers = availableParallelism();
  const { hasteFS, resolver } = await Runtime.createContext(project, { console, maxWorkers: numWorkers });
  const workers = new Worker(require.resolve('./compileFile.js'), { numWorkers, setupArgs: [project] });
  const seen = new Set();

  const compile = async (file) => {
    if (seen.has(file)) return;
    seen.add(file);
    const names = await workers.compileFile(file);
    await Promise.all(names.flatMap((name) => resolve(file, name)).map(compile));
  };
  /** A module that can't be resolved is required under a condition only, such as on another platform. */
  const resolve = (file, name) => {
    try {
      return resolver.isCoreModule(name)
        ? []
        : [resolver.resolveModule(file, name, { conditions: CONDITIONS })];
    } catch {
      return [];
    }
  };

  const sources = hasteFS.getAllFiles().filter((file) => file.startsWith(join(project.rootDir, 'src')));
  await Promise.all([...project.setupFiles, ...project.setupFilesAfterEnv, ...sources].map(compile));
  await workers.end();
  writeFileSync(mark, '');
};

/** The export conditions of React Native's test environment. */
const CONDITIONS = ['require', 'react-native', 'default'];
