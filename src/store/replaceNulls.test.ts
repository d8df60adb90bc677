/*
 * Sends a profile full of nulls into the store by four routes, a list update, a fetched profile, a
 * local update and a restore, and expects the same complete record each time.
 */
import { createBrumoStore } from '@/appStore';
import type { Profile } from '@/model/records';
import { actionCreators as profiles } from './domain/profiles';
import { profileInitialState } from './myProfile/profileInitialState';
import { actionCreators as myProfile } from './myProfile/profileSlice';
import { restore } from './persistence/restore';

/** As an older, a newer or a faulty server might send it. */
const withNulls = {
  _id: 'ada',
  username: null,
  accountTypes: null,
  followers: [null, { _id: 'bo' }],
  location: { humanized: null },
  previews: { Bike: null },
  mediaGallery: { media: [null, { key: 'a' }] },
  bio: undefined,
} as unknown as Partial<Profile>;

/**
 * `bikes` is not in the input and must be there all the same. In the lists, the null items vanish
 * and their neighbours stay.
 */
const complete = {
  username: '',
  accountTypes: [],
  followers: [{ _id: 'bo' }],
  location: { humanized: '' },
  previews: { Bike: { count: 0, details: [] } },
  mediaGallery: { media: [{ key: 'a' }] },
  bio: '',
  bikes: [],
};

test('however a profile enters the store, its nulls are replaced', () => {
  const { store } = createBrumoStore();
  const { getState, dispatch } = store;
  dispatch(profiles.updateProfilesList([{ ...withNulls, _id: 'ada' }]));
  expect(getState().domain.profiles.ada).toMatchObject(complete);

  for (const action of [
    myProfile.requestMyProfileSuccess(withNulls),
    myProfile.updateMyProfile(withNulls),
    restore({ myProfile: withNulls }),
  ]) {
    // Back to the initial profile before each route, since values left by the previous action
    // could otherwise let this one pass.
    dispatch(myProfile.updateMyProfile(profileInitialState));
    dispatch(action);
    expect(getState().myProfile).toMatchObject(complete);
  }
});
