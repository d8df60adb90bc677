/*
 * Plays lists of actions through the reducers of the own profile and of its form, and compares the
 * state that results. Each case starts from the initial profile, so the cases do not depend on
 * each other.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { Profile, RidingStyle } from '@/model/records';
import { newBike, profileInitialState } from '../myProfile/profileInitialState';
import { profileActionCreators as act, myProfileReducer } from '../myProfile/profileSlice';
import { editingProfileReducer } from './profileActions';

const bike = (clientId: string, make = 'Norda') => ({ ...newBike, clientId, make });
const style: RidingStyle = { _id: 's', style: 'Touring', description: '', isDeleted: false };
/**
 * New client ids are random, so only their form can be compared: 36 hexadecimal digits and
 * hyphens.
 */
const uuid = expect.stringMatching(/^[\da-f-]{36}$/);

// The expected objects name only the fields that matter, because `toMatchObject` ignores the
// others. Arrays must agree in length and order, though: `bikes: []` fails if one bike is left.
test.each<[string, UnknownAction[], object]>([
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
  // Each action gets the state that the one before it returned.
  expect(actions.reduce(myProfileReducer as Reducer<Profile>, profileInitialState)).toMatchObject(expected);
});

test('a form stores the chosen riding styles without nulls and further fields', () => {
  // `toStrictEqual` fails if `popularity` is still there, which `toMatchObject` would let pass.
  const chosen = [null, { ...style, popularity: 5 }, undefined];
  const form = editingProfileReducer(undefined, act.setSelectedRidingStyles(chosen));
  expect(form.ridingStyles).toStrictEqual([style]);
});
