import { mkdirSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exportPage } from '../buildPage';

const ROOT = join(__dirname, '../..');

/** Builds an application of its own in `folder`, from the project's packages and sources. Returns where the page is. */
export function buildSmallPage(folder: string, code: string): string {
  mkdirSync(folder);
  symlinkSync(join(ROOT, 'node_modules'), join(folder, 'node_modules'));
  const expo = {
    name: 'small',
    slug: 'small',
    web: { output: 'single' },
    experiments: { reactCompiler: true },
  };
  const files = {
    'package.json': JSON.stringify({ name: 'small', version: '1.0.0', main: 'index.js' }),
    'app.json': JSON.stringify({ expo }),
    'tsconfig.json': JSON.stringify({ compilerOptions: { paths: { '@/*': [join(ROOT, 'src/*')] } } }),
    'metro.config.js': `
const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders.push(${JSON.stringify(ROOT)});
module.exports = config;`,
    'index.js': code,
  };
  for (const [name, content] of Object.entries(files)) writeFileSync(join(folder, name), content);
  const dist = join(folder, 'dist');
  exportPage(folder, dist);
  return dist;
}
