import { execFile, fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { PhoneStart } from './phone';
import type { Row } from './table';

const ROOT = join(__dirname, '../..');
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };
const COMPILER = join(
  ROOT,
  `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform] ?? 'linux64-bin'}/hermesc`,
);
const run = promisify(execFile);

/**
 * The phones' bundles, compared with one that shows a single word with the same packages. These figures don't depend
 * on time.
 */
export async function phoneRows(): Promise<readonly Row[]> {
  const folder = mkdtempSync(join(tmpdir(), 'brumo-bench-'));
  try {
    const empty = await bundle(folder, 'android', 'tools/bench/emptyPage.tsx');
    const android = await bundle(folder, 'android', 'src/index.ts');
    const ios = await bundle(folder, 'ios', 'src/index.ts');
    const [emptySize = 0, androidSize = 0, iosSize = 0] = await Promise.all(
      [empty, android, ios].map(compile),
    );
    const [emptyStart, start] = [await startPhone(empty), await startPhone(android)];
    return [
      {
        what: 'Bundle for Android',
        unit: 'MB',
        brumo: androidSize,
        against: ['empty page', emptySize],
        aim: '',
      },
      { what: 'Bundle for iOS', unit: 'MB', brumo: iosSize, against: ['Android', androidSize], aim: '× 1' },
      {
        what: `Modules that run on Android before "${start.words}"`,
        unit: 'modules',
        brumo: start.modules,
        against: ['empty page', emptyStart.modules],
        aim: '',
      },
      {
        what: 'Their source, not minified',
        unit: 'MB',
        brumo: start.source / 1e6,
        against: ['empty page', emptyStart.source / 1e6],
        aim: '',
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Bundles as the native projects do, and returns the file. */
async function bundle(folder: string, platform: string, entry: string): Promise<string> {
  const file = join(folder, `${platform}-${entry.replaceAll('/', '-')}.js`);
  const options = { platform, 'entry-file': entry, dev: 'false', minify: 'false', 'bundle-output': file };
  const args = Object.entries(options).flatMap(([name, value]) => [`--${name}`, value]);
  const env = { ...process.env, CI: 'true', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };
  await run(process.execPath, [join(ROOT, 'node_modules/expo/bin/cli'), 'export:embed', ...args], {
    cwd: ROOT,
    env,
  });
  return file;
}

/** Compiles to bytecode, and returns its size in megabytes. */
async function compile(file: string): Promise<number> {
  await run(COMPILER, ['-O', '-w', '-emit-binary', '-out', `${file}.hbc`, file]);
  return statSync(`${file}.hbc`).size / 1e6;
}

async function startPhone(file: string): Promise<PhoneStart> {
  const phone = fork(join(__dirname, 'phone.ts'), [file]);
  const failure = once(phone, 'exit').then(() => {
    throw new Error('The bundle drew nothing.');
  });
  const [start] = await Promise.race([once(phone, 'message'), failure]);
  return start;
}
