import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { builtPages } from '../../server/pages';
import { startServices } from '../../server/services';
import { exportPage } from '../buildPage';
import { ensureChromium } from '../chromium';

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

export const openBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--disable-quic'],
  });

/** Serves a page that has nothing but one of this folder's files, for as long as `measure` takes. */
export async function withSmallPage<Figures>(
  file: string,
  measure: (browser: Browser, url: string) => Promise<Figures>,
): Promise<Figures> {
  const folder = mkdtempSync(join(tmpdir(), 'brumo-bench-'));
  const code = `import ${JSON.stringify(join(__dirname, file))};`;
  const pages = builtPages(buildSmallPage(join(folder, 'page'), code));
  const running = await startServices({ port: 0, dataFolder: null, pages });
  const browser = await openBrowser();
  try {
    return await measure(browser, running.url);
  } finally {
    await browser.close();
    await running.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
