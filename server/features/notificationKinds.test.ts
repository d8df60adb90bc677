// biome-ignore lint/style/noRestrictedImports: the application decides which screens a notification can open
import { parseDestination } from '@/shared/navigation/destinations';
import { ActionTypes } from '../../src/model/commands';
import { WelcomeType } from '../../src/model/community';
import { formatLink } from '../../src/model/mentions';
import { startTestServices } from '../testServices';
import * as notifications from './notifications';
import { englishTexts } from './notificationTexts';

/** These have a text, but nothing here sends them. */
const unsent = [
  'post.video.finished',
  'post.video.uploadError',
  'events.startsReminder',
  'newUserWelcome.welcomeMessageConfirm',
  // Only in the demonstration community.
  'announcements.search',
];

// Plays through a small community whose commands have to send every kind of notification outside
// `unsent`, then checks all that was sent. The order matters: ada must be in the club before she
// posts there, and the post must be liked and commented on before it is deleted. A new kind in the
// catalogue needs a step here or an entry in `unsent`.
test('each kind of notification opens a screen with all of its parameters, and has a value for each placeholder', async () => {
  // The spy records the calls and still runs the real function. It has to be in place before the
  // first command.
  const notify = jest.spyOn(notifications, 'notify');
  const brumo = await startTestServices();
  const { tables } = brumo.services;
  const [olga, ada, bob] = [await brumo.signUp('olga'), await brumo.signUp('ada'), await brumo.signUp('bob')];
  const location = { location: { type: 'Point' as const, coordinates: [10, 50] as const } };
  tables.profiles.update(olga.id, { isAdmin: true, username: 'olga' });
  // Bob is at the very point where the event takes place later, which makes him a rider nearby.
  tables.profiles.update(bob.id, { location });

  const club = { clubId: 'owls', club: { _id: 'owls' } };
  await olga.command(ActionTypes.SAVE_CLUB, { name: 'Night Owls', isPrivate: true }, 'owls');
  await olga.command(ActionTypes.INVITE_TO_CLUB, { ...club, user: { userId: bob.id } });
  await ada.command(ActionTypes.JOIN_CLUB, club);
  for (const type of [ActionTypes.APPROVE_CLUB_INVITE, ActionTypes.PROMOTE_CLUB_MEMBER])
    await olga.command(type, { ...club, user: { userId: ada.id } });
  await ada.command(ActionTypes.SAVE_POST, { locationId: 'owls', data: { text: 'Hoot' } }, 'hoot');
  await olga.command(ActionTypes.PIN_POST, { id: 'hoot' });

  await ada.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: olga.id });
  await olga.command(ActionTypes.SAVE_WELCOME_EVENT, { sink: ada.id, type: WelcomeType.Like });
  await olga.command(ActionTypes.SEND_MESSAGE, { receiverId: ada.id, text: 'Hi' });

  const richText = formatLink('user', { _id: ada.id, username: 'ada' }) ?? '';
  const mentions = [
    { rich: richText.slice(1, -1), slug: '@ada', charPosition: 0, endCharPosition: 4, position: 0 },
  ];
  await olga.command(
    ActionTypes.SAVE_POST,
    { data: { type: 'posts', text: '@ada', richText, mentions } },
    'post',
  );
  await bob.command(ActionTypes.SAVE_LIKE, { postId: 'post' });
  // When ada comments, the thread has an earlier commenter, bob, besides its owner.
  for (const rider of [bob, ada])
    await rider.command(ActionTypes.SAVE_COMMENT, { threadId: 'post', threadType: 'post', text: 'Hi' });
  await olga.command(ActionTypes.ADMIN_DELETE_POST, { id: 'post' });

  // A minute ahead on the clock of the services, so that the event has not begun when riders are
  // invited and answer.
  const startDate = brumo.services.now() + 60_000;
  const event = { id: 'soup', title: 'Soup', startDate, endDate: startDate, location };
  await olga.command(ActionTypes.CREATE_EVENT, event, 'soup');
  await olga.command(ActionTypes.SEND_EVENT_INVITE, { id: 'soup', recipientId: ada.id });
  await ada.command(ActionTypes.SAVE_COMMENT, { threadId: 'soup', threadType: 'event', text: 'Hi' });
  // Each answer has a notification kind of its own, such as "events.newReservation.declined".
  for (const status of ['declined', 'interested', 'accepted'])
    await ada.command(ActionTypes.ADD_EVENT_RESERVATION, { id: 'soup', status });
  await olga.command(ActionTypes.UPDATE_EVENT, { ...event, sendUpdateNotification: true });
  await olga.command(ActionTypes.CANCEL_EVENT, { id: 'soup' });
  await brumo.close();

  const sent = notify.mock.calls.map(([, notification]) => notification);
  // Keeps the part after the prefix, such as "clubs.join". Native keys do not match and drop out
  // through the empty list.
  const kinds = [...englishTexts.keys()].flatMap(
    (key) => key.match(/^server\.notifications\.(.+)/)?.[1] ?? [],
  );
  // Works in both directions: a kind that is no longer sent fails, and so does one from `unsent`
  // that is sent after all. The set removes repeats, as one kind can go to several riders.
  expect([...new Set(sent.map(({ key }) => key))].sort()).toEqual(
    kinds.filter((kind) => kind !== 'fallback' && !unsent.includes(kind)).sort(),
  );
  for (const { key, route, data, ...notification } of sent) {
    const opened = parseDestination(route, notification.params, true);
    // Push texts may use these two names even if `data` lacks them. The text for the list gets no
    // such allowance and must find all its names in `data`. Only the presence of a name counts, so
    // an empty value passes.
    const pushed = { username: '', authorName: '', ...data };
    const unfilled = [
      ...placeholdersOf(`server.notifications.${key}`).filter((name) => !Object.hasOwn(data ?? {}, name)),
      ...['title', 'body']
        .flatMap((part) => placeholdersOf(`native.notifications.${key}.${part}`))
        .filter((name) => !Object.hasOwn(pushed, name)),
    ];
    // The key is on both sides only to name the kind when the comparison fails. A parameter that
    // the screen's parser drops or changes shows up as a difference; without a route, no screen
    // may result.
    expect({ key, ...opened, unfilled }).toEqual({
      key,
      ...(route && { name: route, params: notification.params ?? {} }),
      unfilled: [],
    });
  }
});

/**
 * The names in a text, in order: "%{username} has requested to join %{club}" gives "username" and
 * "club". A key without a text gives none.
 */
const placeholdersOf = (key: string) =>
  [...(englishTexts.get(key)?.matchAll(/%\{(\w+)\}/g) ?? [])].map(([, name = '']) => name);
