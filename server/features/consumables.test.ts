/*
 * Checks over the test server which hints riders are offered, in what order, and that a seen hint
 * disappears for that rider alone. Each test starts its own server, so no seen hints carry over.
 */
import { ActionTypes } from '../../src/model/commands';
import { ConsumableType } from '../../src/model/guidance';
import type { Consumable } from '../../src/model/records';
import { textsIn } from '../core/texts';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

const keys = async (phone: Phone, ...types: readonly ConsumableType[]) => {
  const query = types.map((type) => `consumableTypes[]=${type}`).join('&');
  const { body } = await phone.request<{ data: Consumable[] }>(`GET v1/consumables?${query}`);
  return body.data.map(({ key }) => key);
};

test('each rider gets a hint until they have seen it', async () => {
  const [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
  const cards = (phone: Phone) => keys(phone, ConsumableType.POPUPCARD, ConsumableType.POPUPFORM);
  const [first = '', ...others] = await cards(ada);
  expect(first).toBe('feed-screen/onboarding');
  // The command names Bob's profile, yet the hint must vanish for Ada, who sent it.
  await ada.command(ActionTypes.VIEW_CONSUMABLE, { key: first, profileId: bob.id });
  expect(await cards(ada)).toEqual(others);
  expect(await cards(bob)).toEqual([first, ...others]);
});

test('every hint that has a text is sent', async () => {
  const { popupCards, tooltips } = textsIn('en').consumables;
  const given = await keys(await brumo.signUp('ada'), ConsumableType.POPUPCARD, ConsumableType.TOOLTIP);
  // The answer may hold more than the catalogue, such as the map tab's tooltip, so only
  // containment is checked.
  expect(given).toEqual(expect.arrayContaining(Object.keys({ ...popupCards, ...tooltips })));
});
