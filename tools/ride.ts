import { chromium, devices } from 'playwright-core';
import { ride, rideAlongRoads } from '../e2e/ride';
import { ensureChromium } from './chromium';

/**
 * `npx tsx tools/ride.ts [address] [pace]` opens Brumo in a window whose device rides along the island's roads: sign
 * in, choose "Track Ride" and watch. `pace` is how many times as fast as on the road.
 */
async function watchRide(url = 'http://localhost:4100', pace = '5'): Promise<void> {
  const browser = await chromium.launch({ executablePath: ensureChromium(), headless: false });
  const context = await browser.newContext({ ...devices['Pixel 7'], permissions: ['geolocation'] });
  const page = await context.newPage();
  await page.goto(url);
  for (let seed = 1; !page.isClosed(); seed++) {
    await ride(page, rideAlongRoads(seed, 60), { pace: Number(pace) }).catch((error) => {
      if (!page.isClosed()) throw error;
    });
  }
  await browser.close();
}

watchRide(...process.argv.slice(2)).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
