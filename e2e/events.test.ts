import type { Page } from 'playwright-core';
import { phones } from './phone';
import { pickPictures, signIn } from './rider';

const phone = phones();

/** The map object that the page puts on its element. */
interface MapElement extends HTMLElement {
  map?: {
    project: (place: readonly number[]) => { x: number; y: number };
    queryRenderedFeatures: () => { layer: { id: string } }[];
  };
}

it('finds an event on the map, and opens it from its card', async () => {
  const page = await openEvents();
  const title = 'Third Wheel picnic';
  const event = phone.services.tables.events.filter((event) => event.title === title)[0];
  await tapPin(page, event?.location.location?.coordinates ?? []);

  const card = page.getByRole('button', { name: title });
  await card.waitFor();
  // The rider need not swipe to it, although it is the last one.
  const { x = 0, width = 0 } = (await card.boundingBox()) ?? {};
  expect(x + width).toBeLessThanOrEqual(page.viewportSize()?.width ?? 0);
  await card.click();
  await page.getByRole('heading', { name: title }).waitFor();
  await page.goBack();
  await card.waitFor();
});

it('plans an event at the place under the pin, which another rider joins, and moves it to another day', async () => {
  const page = await openEvents();
  async function chooseOnMap() {
    await page.getByRole('button', { name: 'Create' }).click();
    await page.getByRole('button', { name: 'Event / Meetup' }).click();
    await page.getByRole('button', { name: 'Select Location on Map' }).click();
    await page.getByRole('button', { name: 'Done' }).waitFor();
  }
  await chooseOnMap();
  await page.goBack();
  await chooseOnMap();
  const waitForAddress = (text: RegExp) =>
    page.waitForFunction((text) => document.querySelector('input')?.value.match(text), text);
  await waitForAddress(/^\d+ Via/);

  // A screen that has just opened ignores touches for a moment.
  await page.getByTestId('double-tap-shield').waitFor({ state: 'detached' });
  // From the town out to sea, where only the coordinates name a place.
  await page.mouse.move(200, 600);
  await page.mouse.down();
  await page.mouse.move(300, 300, { steps: 5 });
  await page.mouse.up();
  await waitForAddress(/^4\d\.\d+,14\.\d+$/);
  const place = await page.getByRole('textbox').inputValue();
  await page.getByRole('button', { name: 'Done' }).click();
  expect(await page.getByRole('textbox', { name: 'Location' }).inputValue()).toBe(place);

  await pickPictures(page, ['navy']);
  await page.getByRole('textbox', { name: 'Title' }).fill('Out to sea');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('heading', { name: 'Out to sea' }).waitFor();

  const [event] = phone.services.tables.events.filter(({ title }) => title === 'Out to sea');
  const link = `/?route=EventDetails&eventId=${event?.id}`;
  const open = (page: Page) => page.goto(new URL(link, page.url()).href);
  const guest = await phone.open({}, link);
  await signIn(guest, 'tomas@brumo.example');
  await guest.getByRole('button', { name: 'Picture' }).waitFor();
  await guest.getByRole('button', { name: 'RSVP for this event' }).click();
  await guest.getByRole('button', { name: 'Going', exact: true }).click();
  await guest.getByRole('button', { name: 'Going: 1' }).waitFor();

  await open(page);
  await page.getByRole('button', { name: 'Going: 1' }).waitFor();
  await page.getByRole('button', { name: 'Options' }).click();
  await page.getByRole('button', { name: 'Edit Event' }).click();
  await page.getByRole('button', { name: /^Start Date, \w+ \d/ }).click();
  const month = new Date(new Date().getFullYear(), new Date().getMonth() + 1);
  const name = month.toLocaleDateString('en-US', { month: 'long', year: 'numeric' });
  await page.getByRole('button', { name }).click();
  await page.getByRole('radio', { name: / 15, / }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Reserved users have been notified').waitFor();
  await open(guest);
  await guest
    .getByText(`${month.toLocaleDateString('en-US', { month: 'short' })} 15, ${month.getFullYear()}`)
    .waitFor();
});

async function openEvents(): Promise<Page> {
  // From Ohio, as from everywhere, Brumo finds the rider on the demonstration's island.
  const page = await phone.open({
    permissions: ['geolocation'],
    geolocation: { latitude: 40.1, longitude: -82.9 },
  });
  await signIn(page, 'lena@brumo.example');
  await page.getByRole('tab', { name: 'Meet ups' }).click();
  await page.waitForFunction(() => {
    const { map } = document.querySelector<MapElement>('[data-testid=map]') ?? {};
    return map?.queryRenderedFeatures().some(({ layer }) => layer.id === 'markersSymbol');
  });
  return page;
}

/** Taps the pin's head, which is drawn above the place itself. */
async function tapPin(page: Page, place: readonly number[]): Promise<void> {
  const { x, y } = await page.getByTestId('map').evaluate((element: MapElement, place) => {
    const { left, top } = element.getBoundingClientRect();
    const point = element.map?.project(place) ?? { x: 0, y: 0 };
    return { x: left + point.x, y: top + point.y };
  }, place);
  await page.touchscreen.tap(x, y - 20);
}
