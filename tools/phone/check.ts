import { bundle, compile, startPhone } from './bundle';

/**
 * `npx tsx tools/phone/check.ts <folder>`: writes Android's bundle into the folder, and starts it in Node until the
 * tabs of a signed-in rider are on the screen. Jest and browsers run other code than phones do, so some errors only
 * show here.
 */
async function check(folder = '.'): Promise<void> {
  const file = await bundle(folder, 'android', 'src/index.ts');
  await compile(file);
  await startPhone(file, 'Search');
}

check(process.argv[2]).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
