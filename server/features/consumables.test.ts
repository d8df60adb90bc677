import { ActionTypes } from '../../src/model/commands';
import type { Consumable } from '../../src/model/records';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

test('each rider gets a hint until they have seen it', async () => {
  const [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
  const keys = async (phone: Phone) => {
    const query = 'consumableTypes[]=popupCard&consumableTypes[]=popupForm';
    const { body } = await phone.ask<{ data: Consumable[] }>(`GET v1/consumables?${query}`);
    return body.data.map(({ key }) => key);
  };
  const [first = '', ...others] = await keys(ada);
  expect(first).toBe('feed-screen/onboarding');
  await ada.command(ActionTypes.VIEW_CONSUMABLE, { key: first, profileId: bob.id });
  expect(await keys(ada)).toEqual(others);
  expect(await keys(bob)).toEqual([first, ...others]);
});
