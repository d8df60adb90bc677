import type { BrowserContext, Page } from 'playwright-core';
import { riderId } from '../server/community/ids';
import { phones } from './phone';
import { ride, rideAlongRoads, startRide } from './ride';
import { signIn } from './rider';

const phone = phones();

/** How often the page is closed during a ride. `ENDS=100 npx jest e2e/recording.test.ts` looks more closely. */
const ENDS = Number(process.env.ENDS ?? 3);
jest.setTimeout(120_000 + ENDS * 30_000);

it('loses nothing of a ride, however often the application ends in the middle of it', async () => {
  let page = await phone.open({ permissions: ['geolocation'] });
  const context = page.context();
  const told = await noteWhatIsTold(context);
  await signIn(page, 'lena@brumo.example');
  await ride(page, rideAlongRoads(0, 5).slice(0, 1));
  await startRide(page);

  for (let end = 0; end < ENDS; end++) {
    const before = (await page.evaluate(readRide, riderId('lena'))).length;
    // All rides begin at the same place, and a bike that stands still is not recorded.
    const riding = ride(page, rideAlongRoads(end, 100).slice(1), { longest: 100 }).catch(() => {});
    while ((await page.evaluate(readRide, riderId('lena'))).length === before) await page.waitForTimeout(50);
    await page.waitForTimeout(Math.random() * 3_000);
    await page.close();
    await riding;
    told.push([]);
    page = await context.newPage();
    await page.goto(phone.services.origin, { waitUntil: 'commit' });
  }
  await page.getByText('Tracking Active').waitFor();
  const kept = await page.evaluate(readRide, riderId('lena'));
  for (const run of told.slice(0, ENDS)) {
    const since = run.findIndex((time) => kept.includes(time));
    const lost = run.slice(since).filter((time) => !kept.includes(time));
    // Only the last position may be lost: it was being written when the page closed.
    expect(lost.filter((time) => time !== run.at(-1))).toEqual([]);
  }
  expect(kept).toEqual([...kept].sort());

  // Another rider signs in on the phone meanwhile. When the first one is back, the ride is paused.
  await logOut(page);
  await signIn(page, 'tomas@brumo.example');
  await page.getByRole('button', { name: 'Create' }).waitFor();
  await page.waitForTimeout(1_000);
  expect(await page.getByText('Tracking Paused').count()).toBe(0);
  await logOut(page);
  await signIn(page, 'lena@brumo.example');
  await page.getByText('Tracking Paused').waitFor();
  expect(await page.evaluate(readRide, riderId('lena'))).toEqual(kept);
});

async function logOut(page: Page): Promise<void> {
  await page.goto(`${phone.services.origin}/?route=Settings`);
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('button', { name: 'Log out' }).last().click();
}

/** Collects the times of all positions that the browser reports to the application, per page load. */
async function noteWhatIsTold(context: BrowserContext): Promise<number[][]> {
  const told: number[][] = [[]];
  await context.exposeBinding('noteFix', (_, time: number) => void told.at(-1)?.push(time));
  const watch = () => {
    const { geolocation } = navigator;
    const follow = geolocation.watchPosition.bind(geolocation);
    geolocation.watchPosition = (onFix, ...others) =>
      follow(
        (position) => {
          (window as unknown as { noteFix: (time: number) => void }).noteFix(position.timestamp);
          onFix(position);
        },
        ...others,
      );
  };
  await context.addInitScript(watch);
  await context.pages()[0]?.evaluate(watch);
  return told;
}

function readRide(rider: string): Promise<number[]> {
  return new Promise((done) => {
    const opening = indexedDB.open(`ride-${rider}`);
    // The application has not created the database yet, and is to do so itself.
    opening.onupgradeneeded = () => opening.transaction?.abort();
    opening.onerror = () => done([]);
    opening.onsuccess = () => {
      const reading = opening.result.transaction('entries').objectStore('entries').getAll();
      reading.onsuccess = () => done(reading.result.flatMap(({ timestamp }) => timestamp ?? []));
    };
  });
}
