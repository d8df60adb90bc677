import { parseDestination } from './destinations';

test.each([
  ['Club', { clubId: '42', newlyCreated: 'true', shorturl: 'x' }, { clubId: '42' }],
  ['Post', { postId: '1', postType: 'nonsense', club: 'no record' }, { postId: '1' }],
  ['AddEditBike', { profileId: '7', productId: 'another' }, { profileId: '7' }],
  ['Profile', { profileId: '7', via: 'tab' }, { profileId: '7' }],
  ['EventActivity', { eventId: '1', route: 'comments' }, { eventId: '1', route: 'comments' }],
  ['Conversation', { receiverId: '7', userName: 'BrumoSupport' }, { receiverId: '7' }],
  [
    'Compose',
    { defaultMediaType: 'gallery', localMedia: [{}], postId: '1' },
    { defaultMediaType: 'gallery' },
  ],
  ['Main', { screen: 'Events', params: {} }, { screen: 'Events' }],
  ['Chats', null, {}],
])('%s opens with the valid ones among %o', (name, given, params) => {
  expect(parseDestination(name, given)).toEqual({ name, params });
});

test.each([
  ['Club', {}],
  ['Club', { clubId: '' }],
  ['Club', { clubId: { $ne: 1 } }],
  ['RegisterFacebook', {}],
  ['Onboarding', {}],
  ['constructor', {}],
  [undefined, {}],
])('%s with %o opens nothing', (name, given) => {
  expect(parseDestination(name, given)).toBeUndefined();
});

test('a tab can be opened from every screen', () => {
  expect(parseDestination('Find', { anything: 1 })).toEqual({ name: 'Main', params: { screen: 'Find' } });
});
