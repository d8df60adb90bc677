import { execFile, fork } from 'node:child_process';
import { once } from 'node:events';
import { statSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { PhoneStart } from './phone';

const ROOT = join(__dirname, '../..');
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };
const COMPILER = join(
  ROOT,
  `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform] ?? 'linux64-bin'}/hermesc`,
);
const run = promisify(execFile);

/** Bundles as the native projects do, and returns the file. */
export async function bundle(folder: string, platform: string, entry: string): Promise<string> {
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
export async function compile(file: string): Promise<number> {
  await run(COMPILER, ['-O', '-w', '-emit-binary', '-out', `${file}.hbc`, file]);
  return statSync(`${file}.hbc`).size / 1e6;
}

/** Runs a bundle in Node. With `text`, a rider is signed in, and it runs until that text is on the screen. */
export async function startPhone(file: string, text?: string): Promise<PhoneStart> {
  const phone = fork(join(__dirname, 'phone.ts'), text ? [file, text] : [file]);
  const failure = once(phone, 'exit').then(() => {
    throw new Error('The bundle drew nothing.');
  });
  const [start] = await Promise.race([once(phone, 'message'), failure]);
  return start;
}
