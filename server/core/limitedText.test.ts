/*
 * Checks which commands refuse an over-long text with status 422 and a readable message, and that
 * a mention is measured by its displayed name. Both tests share one set of services and two
 * signed-up riders, which are created once and closed at the end.
 */
import { ActionTypes } from '../../src/model/commands';
import { formatLink } from '../../src/model/mentions';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
beforeAll(async () => {
  brumo = await startTestServices();
  [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
});
afterAll(() => brumo.close());

const endless = 'A '.repeat(5_001);
const mention = formatLink('user', { _id: 'bob', username: 'Bob' });

test.each<[ActionTypes, (text: string) => object]>([
  [ActionTypes.SAVE_POST, (text) => ({ data: { text } })],
  [ActionTypes.SAVE_POST, (richText) => ({ data: { text: 'A', richText, mentions: [{ rich: mention }] } })],
  [ActionTypes.SAVE_COMMENT, (text) => ({ threadId: 'post', text })],
  [ActionTypes.SEND_MESSAGE, (text) => ({ receiverId: bob.id, text })],
  [ActionTypes.SAVE_CLUB, (description) => ({ name: 'Dawn Patrol', description })],
  [ActionTypes.SAVE_CLUB, (name) => ({ name })],
  [ActionTypes.PROFILE_VIEW_UPDATE, (bio) => ({ bio })],
])('%s refuses endless texts with a message', async (type, dataWith) => {
  // The row for comments refers to the thread "post", so this post is saved before each case.
  await ada.command(ActionTypes.SAVE_POST, { data: { text: 'A' } }, 'post');
  const { status, message } = await ada.command(type, dataWith(endless));
  expect([status, message]).toEqual([422, expect.stringMatching(/(at most|under) \d+ characters/)]);
  // The same command succeeds with a single letter, which shows that the length alone caused the
  // refusal above.
  expect((await ada.command(type, dataWith('A'))).status).toBeLessThan(300);
});

test('a mention counts as long as the name that is displayed', async () => {
  // Counted by name, "Bob" and a space are repeated to about 4,000 characters.
  const text = `${mention} `.repeat(1_000);
  expect((await ada.command(ActionTypes.SEND_MESSAGE, { receiverId: bob.id, text })).status).toBeLessThan(
    300,
  );
});
