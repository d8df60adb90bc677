import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { bundle, compile, startPhone } from '../phone/bundle';
import type { Row } from './table';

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
        what: `Modules that run on Android before "${start.text}"`,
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
