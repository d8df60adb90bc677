/*
 * Checks the texts, keys and arguments that come out of the lookup for the rider's list and for
 * the push message. The first case follows known keys through to filled-in texts, the second
 * covers the fallback and `opts`.
 */
import { getLocalizedNotification } from './getLocalizedNotification';

const pushed = (kind: string, data = {}) => ({
  title: { key: `native.notifications.${kind}.title`, data },
  body: { key: `native.notifications.${kind}.body`, data },
});

test('a notification contains its English texts, and their keys and values', () => {
  const body = { key: 'server.notifications.likes.like', data: { domain: 'posts' } };
  // Arguments keep the order of the data's fields and become strings: 3 turns into '3' and null
  // into ''. The null also leaves nothing after "joined " in the body.
  const pushNotification = pushed('clubs.join', { username: 'Ada', members: 3, club: null });
  expect(getLocalizedNotification({ body, pushNotification })).toEqual({
    body: 'liked your post',
    localized: body,
    pushNotification: {
      title: 'Ada',
      titleLocKey: 'native.notifications.clubs.join.title',
      titleLocArgs: ['Ada', '3', ''],
      body: 'joined ',
      bodyLocKey: 'native.notifications.clubs.join.body',
      bodyLocArgs: ['Ada', '3', ''],
    },
  });
});

test('an unknown key gets the fallback text and its key', () => {
  const body = { key: 'server.notifications.weather', data: { degrees: '7' } };
  // The push title of this kind is the same word as the fallback title, so it is sent under the
  // fallback's key without arguments. The body keeps its own key, and `opts` replaces only its
  // English text.
  const pushNotification = {
    ...pushed('clubs.promoted', { club: 'Owls' }),
    opts: { body: 'Hoot', badge: 1 },
  };
  expect(getLocalizedNotification({ body, pushNotification })).toEqual({
    body: 'You have a new notification',
    localized: { key: 'server.notifications.fallback', data: {} },
    pushNotification: {
      title: 'Brumo',
      titleLocKey: 'native.notifications.fallback.title',
      titleLocArgs: [],
      body: 'Hoot',
      bodyLocKey: 'native.notifications.clubs.promoted.body',
      bodyLocArgs: ['Owls'],
      badge: 1,
    },
  });
});
