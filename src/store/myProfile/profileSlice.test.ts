import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { createBrumoStore } from '@/appStore';
import type { Profile, RidingStyle } from '@/model/records';
import { domainActionCreators } from '../domain';
import { newBike, profileInitialState } from './profileInitialState';
import { profileActionCreators as act, editingProfileReducer, myProfileReducer } from './profileSlice';
import { getIsFollowing, getItemProfile, isProfileFollowed } from './selectors';

const bike = (clientId: string, make = 'Norda') => ({ ...newBike, clientId, make });
const style: RidingStyle = { _id: 's', style: 'Touring', description: '', isDeleted: false };
const uuid = expect.stringMatching(/^[\da-f-]{36}$/);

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
  [
    'a bike is replaced where it stands',
    [act.addBike(bike('1')), act.addBike(bike('2')), act.saveBike(bike('1', 'Vireo'))],
    { bikes: [bike('1', 'Vireo'), bike('2')] },
  ],
  [
    'a bike is deleted',
    [act.addBike(bike('1')), act.deleteBikeSuccess('1'), act.deleteBikeSuccess('unknown')],
    { bikes: [] },
  ],
  [
    'a new bike is begun',
    [act.initializeEditingBike(undefined, true)],
    { editingBike: { ...newBike, clientId: uuid } },
  ],
  [
    'a bike gets a picture',
    [
      act.initializeEditingBike({ ...bike('1'), downloadUrls: [{ url: 'old' }] }, false),
      act.setBikeYear('2020'),
      act.setBikePic([{ path: 'new' }]),
    ],
    {
      editingBike: {
        ...bike('1'),
        year: '2020',
        bikePicUrl: 'new',
        deviceUri: 'new',
        images: [{ path: 'new', clientId: uuid }],
      },
    },
  ],
  [
    'the profile was saved',
    [
      act.saveProfileSuccess({
        _id: 'me',
        username: 'Ada',
        bio: 'Hi',
        location: {},
        ridingStylesObj: [style],
      }),
    ],
    { _id: '', username: 'Ada', bio: 'Hi', location: {}, ridingStyles: [style] },
  ],
  [
    'the whole profile was fetched',
    [act.updateMyProfile({ bio: 'Hi', deviceUri: 'x' }), act.requestMyProfileSuccess({ _id: 'me' })],
    { _id: 'me', bio: 'Hi', deviceUri: null, initial: false, localMedia: null },
  ],
])('%s', (_, actions, expected) => {
  expect(actions.reduce(myProfileReducer as Reducer<Profile>, profileInitialState)).toMatchObject(expected);
});

test('a form stores the chosen riding styles without nulls and further fields', () => {
  const chosen = [null, { ...style, popularity: 5 }, undefined];
  const form = editingProfileReducer(undefined, act.setSelectedRidingStyles(chosen));
  expect(form.ridingStyles).toStrictEqual([style]);
});

test('followed riders and authors are read from the store, always as the same objects', () => {
  const { store } = createBrumoStore();
  store.dispatch(act.updateMyProfile({ _id: 'me', following: ['ada', { _id: 'bo' }] }));
  const state = store.getState();
  const { following } = state.myProfile;
  expect(['me', 'ada', 'bo', 'eve'].filter((profileId) => getIsFollowing(state, { profileId }))).toEqual([
    'me',
    'ada',
    'bo',
  ]);
  expect(['me', 'ada', 'bo'].filter((profileId) => isProfileFollowed(following, profileId))).toEqual(['bo']);

  const items = ['Ada', 'Bo'].map((authorName) => ({ authorName }));
  const authors = () => items.map((item) => getItemProfile(store.getState(), { profileId: 'ada', item }));
  const [ada, bo] = authors();
  expect(ada).toEqual({ _id: 'ada', username: 'Ada' });
  store.dispatch(act.setBio('changes no author'));
  expect(authors().map((author, index) => author === [ada, bo][index])).toEqual([true, true]);

  store.dispatch(domainActionCreators.profile.updateProfile({ _id: 'ada', username: 'Ada L.' }));
  expect(authors()[1]).toMatchObject({ username: 'Ada L.', bikes: [] });
});
