import { clubId, riderId } from '../../server/community/ids';
import { DomainObjects } from '../../src/model/entities';
import {
  lateRow,
  mountedRow,
  openListPage,
  rowHeight,
  scrollInTurns,
  THROWN,
  timeOf,
  timeRow,
} from './lists';
import { SCREEN, type Setup } from './setup';
import type { Row } from './table';
import { inTurns } from './turns';

const [BIKES, PHOTOS] = [40, 60];
const MEMBERS = 5_000;
const OPENINGS = 5;

const LENA = riderId('lena');
const CLUB = clubId('slow');

/** A full garage and a large club, compared with React Native's plain list. */
export async function communityRows(setup: Setup): Promise<readonly Row[]> {
  fillGarage(setup);
  fillClub(setup);
  const page = await setup.openSignedIn();
  const tab = (name: string) => page.getByRole('tab', { name });
  const profile = await openInTurns(setup, BIKES, SCREEN.height / 3, async () => {
    await tab('Search').click();
    await page.waitForTimeout(1_000);
    return timeOf(tab('Profile'), '[aria-label^="Bike "]');
  });

  await page.goto(`${setup.url}/?route=Club&clubId=${CLUB}`);
  const membersButton = page.getByRole('button', { name: `Public Club - ${MEMBERS} Members` });
  const member = '[data-row^="member"]';
  await membersButton.click();
  await page.locator(member).first().waitFor();
  const members = await openInTurns(setup, MEMBERS, await rowHeight(page), async () => {
    await page.goBack();
    await membersButton.waitFor();
    await page.waitForTimeout(1_000);
    return timeOf(membersButton, member);
  });
  const scrolled = await scrollInTurns(page, members.plainPage, THROWN);
  for (const opened of [page, profile.plainPage, members.plainPage]) await opened.close();
  return [
    timeRow(`Opening a profile with ${BIKES} bikes and ${PHOTOS} photos`, profile),
    timeRow(`Opening the list of ${MEMBERS} members`, members),
    lateRow('Frames that come late while scrolling them', scrolled),
    mountedRow('Members mounted then', scrolled),
  ];
}

/** Opens a screen of Brumo and a plain list alternately. Both stay open. */
async function openInTurns(
  setup: Setup,
  rows: number,
  height: number,
  open: () => Promise<{ readonly time: number }>,
) {
  const { page, button } = await openListPage(setup, 'empty', rows, height);
  const openPlain = async () => {
    if (await page.locator('[data-row]').count()) await timeOf(button, '[data-row]', false);
    return timeOf(button, '[data-row]');
  };
  return { ...(await inTurns(OPENINGS, { brumo: open, plain: openPlain })), plainPage: page };
}

/** Replaces Lena's bikes by many, each with one or two photographs. */
function fillGarage({ services, photo }: Setup): void {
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

/** Adds many members to a club. */
function fillClub({ services: { database }, photo }: Setup): void {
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
