import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '..');
const INPUTS = [
  'src',
  'assets',
  'public',
  'index.html',
  'app.config.js',
  'vite.config.mjs',
  'package-lock.json',
];

/** The folder of the built browser form. */
export const PAGE = join(ROOT, 'dist');

/** Builds the browser form, unless the one that is there was made from the same files. */
export function buildPage(): void {
  const stamp = join(PAGE, '.inputs');
  const inputs = hashInputs();
  if (read(stamp) === inputs) return;

  console.log('Building the page: this takes a few seconds.');
  exportPage(PAGE);
  writeFileSync(stamp, inputs);
}

/**
 * Builds a page into `dist`. It runs `script`, by default the application. Vite only empties a folder inside of this
 * project.
 */
export function exportPage(dist: string, script?: string): void {
  const vite = join(ROOT, 'node_modules/vite/bin/vite.js');
  const env = { ...process.env, NODE_ENV: 'production', PAGE_SCRIPT: script } as const;
  const args = [vite, 'build', '--outDir', dist, '--logLevel', 'warn'];
  const built = spawnSync(process.execPath, args, { cwd: ROOT, env, encoding: 'utf8' });
  if (built.status !== 0) throw new Error(`The page could not be built:\n${built.stdout}\n${built.stderr}`);
}

/** A hash of all files that the page is built from. */
function hashInputs(): string {
  const hash = createHash('sha256');
  for (const file of INPUTS.flatMap(filesIn)) hash.update(file).update(readFileSync(join(ROOT, file)));
  return hash.digest('hex');
}

/** All files below a folder except for tests, or the file itself. */
function filesIn(path: string): string[] {
  try {
    return readdirSync(join(ROOT, path), { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && !entry.name.includes('.test.'))
      .map((entry) => join(entry.parentPath ?? entry.path, entry.name).slice(ROOT.length + 1))
      .sort();
  } catch {
    return [path];
  }
}

function read(file: string): string | null {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return null;
  }
}
