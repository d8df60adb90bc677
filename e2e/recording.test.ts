import type { BrowserContext, Page } from 'playwright-core';
import { riderId } from '../server/community/ids';
import { phones } from './phone';
import { ride, rideAlongRoads, startRide } from './ride';
import { signIn } from './rider';

const phone = phones();

/** How often the page is closed during a ride. `RESTARTS=100 npx jest e2e/recording.test.ts` tests more thoroughly. */
const RESTARTS = Number(process.env.RESTARTS ?? 3);
jest.setTimeout(120_000 + RESTARTS * 30_000);

it('loses nothing of a ride, however often the application is closed during it', async () => {
  let page = await phone.open({ permissions: ['geolocation'] });
  const context = page.context();
  const reportedTimes = await recordReportedTimes(context);
  await signIn(page, 'lena@brumo.example');
  await ride(page, rideAlongRoads(0, 5).slice(0, 1));
  await startRide(page);

  for (let restart = 0; restart < RESTARTS; restart++) {
    const before = (await page.evaluate(readRide, riderId('lena'))).length;
    // All rides begin at the same position, and a bike that stands still is not recorded.
    const riding = ride(page, rideAlongRoads(restart, 100).slice(1), { longest: 100 }).catch(() => {});
    while ((await page.evaluate(readRide, riderId('lena'))).length === before) await page.waitForTimeout(50);
    await page.waitForTimeout(Math.random() * 3_000);
    await page.close();
    await riding;
    reportedTimes.push([]);
    page = await context.newPage();
    await page.goto(phone.services.origin, { waitUntil: 'commit' });
  }
  await page.getByText('Tracking Active').waitFor();
  const storedTimes = await page.evaluate(readRide, riderId('lena'));
  for (const run of reportedTimes.slice(0, RESTARTS)) {
    const since = run.findIndex((time) => storedTimes.includes(time));
    const lost = run.slice(since).filter((time) => !storedTimes.includes(time));
    // Only the last position may be lost: it was being written when the page closed.
    expect(lost.filter((time) => time !== run.at(-1))).toEqual([]);
  }
  expect(storedTimes).toEqual([...storedTimes].sort());

  // Another rider signs in on the phone. When the first one has signed in again, the ride is paused.
  await logOut(page);
  await signIn(page, 'tomas@brumo.example');
  await page.getByRole('button', { name: 'Create' }).waitFor();
  await page.waitForTimeout(1_000);
  expect(await page.getByText('Tracking Paused').count()).toBe(0);
  await logOut(page);
  await signIn(page, 'lena@brumo.example');
  await page.getByText('Tracking Paused').waitFor();
  expect(await page.evaluate(readRide, riderId('lena'))).toEqual(storedTimes);
});

async function logOut(page: Page): Promise<void> {
  await page.goto(`${phone.services.origin}/?route=Settings`);
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('button', { name: 'Log out' }).last().click();
}

/** Collects the times of all positions that the browser reports to the application, per page load. */
async function recordReportedTimes(context: BrowserContext): Promise<number[][]> {
  const reportedTimes: number[][] = [[]];
  await context.exposeBinding('reportFix', (_, time: number) => void reportedTimes.at(-1)?.push(time));
  const watch = () => {
    const { geolocation } = navigator;
    const watchPosition = geolocation.watchPosition.bind(geolocation);
    geolocation.watchPosition = (onFix, ...others) =>
      watchPosition(
        (position) => {
          (window as unknown as { reportFix: (time: number) => void }).reportFix(position.timestamp);
          onFix(position);
        },
        ...others,
      );
  };
  await context.addInitScript(watch);
  await context.pages()[0]?.evaluate(watch);
  return reportedTimes;
}

function readRide(rider: string): Promise<number[]> {
  return new Promise((done) => {
    const opening = indexedDB.open(`ride-${rider}`);
    // The application has not created the database yet. This test must not create it in its place.
    opening.onupgradeneeded = () => opening.transaction?.abort();
    opening.onerror = () => done([]);
    opening.onsuccess = () => {
      const reading = opening.result.transaction('entries').objectStore('entries').getAll();
      reading.onsuccess = () => done(reading.result.flatMap(({ timestamp }) => timestamp ?? []));
    };
  });
}
