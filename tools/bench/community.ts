import type { Locator, Page } from 'playwright-core';
import { signIn } from '../../e2e/rider';
import { clubId, riderId } from '../../server/community/ids';
import type { RunningServices } from '../../server/services';
import { DomainObjects } from '../../src/model/entities';
import { RUSHED, SCREEN, type Scrolling, scroll, THROWN } from './feed';
import { type Photographs, withPhotographs } from './photographs';
import { withSmallPage } from './smallPage';
import { median, type Row } from './table';

const [BIKES, PHOTOS] = [40, 60];
const MEMBERS = 5_000;
const OPENINGS = 7;
const THROWN_FRAMES = 600;

const LENA = riderId('lena');
const CLUB = clubId('slow');

interface Figures {
  /** Milliseconds from the tap until the first picture with it. */
  readonly profile: number;
  readonly members: number;
  /** As a thumb throws the list, and then on to its end. */
  readonly thrown: Scrolling;
  readonly all: Scrolling;
}

/** A full garage and a large club, held against the toolkit's plain list. */
export async function communityRows(): Promise<readonly Row[]> {
  const brumo = await measurePages();
  const height = Math.round(brumo.all.way / MEMBERS);
  const plain = await withSmallPage('plainPage', async (browser, url): Promise<Figures> => {
    const page = await browser.newPage(SCREEN);
    const open = (count: number, rowHeight: number) =>
      medianOf(async () => {
        await page.goto(`${url}?count=${count}&height=${rowHeight}&isClosed=true`);
        return timeOf(page.getByRole('button'), '[data-row]');
      });
    const profile = await open(BIKES, SCREEN.viewport.height / 3);
    const members = await open(MEMBERS, height);
    // The list draws its first rows only, and then more.
    await page.waitForTimeout(1_000);
    return { profile, members, ...(await scrollOn(page)) };
  });
  const opening = (what: string, kind: 'profile' | 'members'): Row => ({
    what,
    brumo: `${Math.round(brumo[kind])} ms`,
    against: `empty rows in a plain list ${Math.round(plain[kind])} ms`,
    aim: 'under 100 ms',
  });
  return [
    opening(`Opening a profile with ${BIKES} bikes and ${PHOTOS} photos`, 'profile'),
    opening(`Opening the list of ${MEMBERS} members`, 'members'),
    {
      what: 'Frames while scrolling them',
      brumo: `${brumo.thrown.late.toFixed(1)} % late`,
      against: `empty rows in a plain list ${plain.thrown.late.toFixed(1)} %`,
      aim: 'under 1 %',
    },
    {
      what: 'Members mounted at their end',
      brumo: `${brumo.all.rowsAtEnd} rows`,
      against: `plain list ${plain.all.rowsAtEnd} rows`,
      aim: 'what a few screens hold',
    },
  ];
}

const measurePages = () =>
  withPhotographs(async (browser, running, photo): Promise<Figures> => {
    fillGarage(running, photo);
    fillClub(running, photo);
    const page = await browser.newPage(SCREEN);
    await page.goto(running.url);
    await signIn(page, 'lena@brumo.example');
    const tab = (name: string) => page.getByRole('tab', { name });
    const profile = await medianOf(async () => {
      await tab('Search').click();
      await page.waitForTimeout(1_000);
      return timeOf(tab('Profile'), '[aria-label^="Bike 0"]');
    });

    await page.goto(`${running.url}/?route=Club&clubId=${CLUB}`);
    const way = page.getByRole('button', { name: `Public Club - ${MEMBERS} Members` });
    const members = await medianOf(async () => {
      await way.waitFor();
      await page.waitForTimeout(1_000);
      const time = await timeOf(way, '[data-row^="member"]');
      await page.goBack();
      return time;
    });
    await way.click();
    await page.waitForTimeout(1_000);
    // Until a rider has touched a list, it stays at its beginning.
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 100);
    return { profile, members, ...(await scrollOn(page)) };
  });

/** Gives Lena many bikes in the place of her own, each with a photograph or two. */
function fillGarage({ services }: RunningServices, photo: Photographs): void {
  const { products } = services.tables;
  const bikes = products.filter(({ type, turs }) => type === DomainObjects.Bike && turs.owner === LENA);
  const [model] = bikes;
  const [item] = model?.product.mediaGallery?.media ?? [];
  if (!model || !item) return;
  for (const { product } of bikes) products.delete(product.clientId);
  for (let number = 0; number < BIKES; number += 1) {
    const clientId = `bike-${number}`;
    const media = [number, number + BIKES]
      .filter((index) => index < PHOTOS)
      .map((index) => ({ ...item, key: `photo-${index}`, url: photo(index) }));
    const nickname = `Bike ${number}`;
    products.put(clientId, {
      ...model,
      product: { ...model.product, clientId, nickname, mediaGallery: { media } },
    });
  }
}

/** Puts many riders into a club, beside its owner. */
function fillClub({ services: { database } }: RunningServices, photo: Photographs): void {
  const members = Array.from({ length: MEMBERS }, (_, number) => {
    const userId = `member-${number}`;
    return [
      userId,
      { userId, userName: `Rider ${number}`, avatar: photo(number), joinedAt: number },
    ] as const;
  });
  database.set(`/clubs/members/${CLUB}`, Object.fromEntries(members));
  database.set(`/clubs/directory/${CLUB}/memberCount`, MEMBERS);
}

const scrollOn = async (page: Page) => ({
  thrown: await scroll(page, THROWN, THROWN_FRAMES),
  all: await scroll(page, RUSHED),
});

export async function medianOf(measure: () => Promise<number>): Promise<number> {
  const times: number[] = [];
  while (times.length < OPENINGS) times.push(await measure());
  return median(times);
}

/** Milliseconds from a tap until what is to be `shown` is drawn. */
export const timeOf = (button: Locator, shown: string): Promise<number> =>
  button.evaluate(async (element, selector) => {
    const start = performance.now();
    (element as HTMLElement).click();
    while (!document.querySelector(selector)) await new Promise(requestAnimationFrame);
    // The next frame begins once this one is drawn.
    await new Promise(requestAnimationFrame);
    return performance.now() - start;
  }, shown);
