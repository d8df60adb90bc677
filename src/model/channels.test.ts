/*
 * Runs each key both ways: built from its parts, and split into them again. An empty id is left
 * out like a missing one, and the dashes in "a-b-c" stay part of the id.
 */
import { channelKeyToParts, channels } from './channels';

test.each([
  ['followers', channels.followers(), { domain: 'followers' }],
  ['event-scheduling', channels.event.scheduling(), { domain: 'event', qualifier: ['scheduling'] }],
  ['event-scheduling', channels.event.scheduling(''), { domain: 'event', qualifier: ['scheduling'] }],
  [
    'event-e1-invites',
    channels.event.invites('e1'),
    { domain: 'event', entityId: 'e1', qualifier: ['invites'] },
  ],
  ['club-c1-posts', channels.club.posts('c1'), { domain: 'club', entityId: 'c1', qualifier: ['posts'] }],
  ['post-a-b-c', channels.post('a-b-c'), { domain: 'post', entityId: 'a-b-c' }],
])('%s is built and taken apart', (key, built, parts) => {
  expect(built).toBe(key);
  expect(channelKeyToParts(key)).toEqual(parts);
});
