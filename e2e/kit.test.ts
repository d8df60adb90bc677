/*
 * Starts the development server as a process of its own, reads the page's address from its output
 * and opens it in a browser. The test passes when the last piece appears in both themes without an
 * uncaught error.
 */
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';

it('shows every piece of the user interface in both themes, in `npm run dev`', async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'brumo-'));
  // Runs Node directly, without npm in between, so that `kill` below reaches the process that runs
  // the script.
  const development = spawn(process.execPath, ['--import', 'tsx', 'tools/dev.mts'], {
    cwd: join(__dirname, '..'),
    env: { ...process.env, PORT: '0', DATA_DIR: dataFolder },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    let output = '';
    // Not closed: the server ends when it can't print its last lines.
    for await (const text of development.stdout.iterator({ destroyOnReturn: false })) {
      // Output comes in chunks that can end in the middle of a line, so they are joined until the
      // address and its line break are complete.
      output += text;
      if (output.includes('/?kit\n')) break;
    }
    const page = await browser.newPage();
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.message));
    await page.goto(/http\S+kit/.exec(output)?.[0] ?? '');
    // The last piece: if one can't be rendered, none is there.
    for (const theme of ['light', 'dark'])
      await page
        .frameLocator(`iframe[title=${theme}]`)
        .getByRole('heading', { name: 'Onboarding' })
        .waitFor();
    expect(errors).toEqual([]);
  } finally {
    await browser.close();
    development.kill();
    rmSync(dataFolder, { recursive: true });
  }
}, 120_000);
