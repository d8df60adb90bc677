/*
 * Runs sequences of actions through the reducer of the own profile and compares only the fields
 * that a case names. A second test asks the selector on a whole store. Both use a `following` list
 * that mixes plain ids with objects.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { createBrumoStore } from '@/appStore';
import type { Profile } from '@/model/records';
import { newBike, profileInitialState } from './profileInitialState';
import { profileActionCreators as act, myProfileReducer } from './profileSlice';
import { getIsFollowing } from './selectors';

const bike = (clientId: string, make = 'Norda') => ({ ...newBike, clientId, make });

// In the second case both entries for ada go at once. The count was never raised from 0, and is
// held there instead of falling to -1.
test.each<[string, UnknownAction[], object]>([
  [
    'a rider is followed',
    [act.followSuccess('ada'), act.followSuccess('bo')],
    { following: [{ _id: 'ada' }, { _id: 'bo' }], followingCount: 2 },
  ],
  [
    'a rider is no longer followed, however the list names them',
    [act.updateMyProfile({ following: ['ada', { _id: 'ada' }, 'bo'] }), act.unfollowSuccess('ada')],
    { following: ['bo'], followingCount: 0 },
  ],
  ['a bike is added', [act.addBike(bike('1')), act.addBike(bike('2'))], { bikes: [bike('1'), bike('2')] }],
])('%s', (_, actions, expected) => {
  expect(actions.reduce(myProfileReducer as Reducer<Profile>, profileInitialState)).toMatchObject(expected);
});

test('followed riders are found, however the list names them', () => {
  const { store } = createBrumoStore();
  store.dispatch(act.updateMyProfile({ _id: 'me', following: ['ada', { _id: 'bo' }] }));
  const follows = (profileId: string) => getIsFollowing(store.getState(), { profileId });
  // The own id counts as followed, although the list does not contain it.
  expect(['me', 'ada', 'bo', 'eve'].filter(follows)).toEqual(['me', 'ada', 'bo']);
});
