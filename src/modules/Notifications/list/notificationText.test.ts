/*
 * Checks in German how `notificationText` fills in a notification's values, and that it falls back
 * on `body` for an unknown or a missing key.
 */
import { I18n } from '@/localization';
import { notificationText } from './notificationText';

const body = 'as the server has it';

beforeAll(async () => {
  await I18n.load('de');
  I18n.setLocale('de');
});
afterAll(() => I18n.setLocale('en'));

// "club-post" and "ride" are words of the server and get translated, while the club name "Event"
// stays as it is.
test.each([
  ['likes.like', { domain: 'club-post' }, 'gefällt dein Clubbeitrag'],
  ['comments.comment', { text: 'ride' }, 'hat einen Beitrag kommentiert: Fahrt-Beitrag'],
  ['clubs.invite', { club: 'Event' }, 'hat dich zu Event eingeladen!'],
  ['of.another.version', { domain: 'rides' }, body],
])('%s with %o', (name, data, expected) => {
  expect(notificationText({ body, localized: { key: `server.notifications.${name}`, data } })).toBe(expected);
});

test("without a translation key, the server's text is shown", () => {
  expect(notificationText({ body })).toBe(body);
});
