import { createBrumoStore } from '@/appStore';
import type { Profile } from '@/model/records';
import { actionCreators as profiles } from './domain/profiles';
import { profileInitialState } from './myProfile/profileInitialState';
import { actionCreators as myProfile } from './myProfile/profileSlice';
import { restore } from './persistence/restore';

/** As a server might send it that is older, newer or at fault. */
const holey = {
  _id: 'ada',
  username: null,
  accountTypes: null,
  followers: [null, { _id: 'bo' }],
  location: { humanized: null },
  previews: { Bike: null },
  mediaGallery: { media: [null, { key: 'a' }] },
  bio: undefined,
} as unknown as Partial<Profile>;

const whole = {
  username: '',
  accountTypes: [],
  followers: [{ _id: 'bo' }],
  location: { humanized: '' },
  previews: { Bike: { count: 0, details: [] } },
  mediaGallery: { media: [{ key: 'a' }] },
  bio: '',
  bikes: [],
};

test('whichever way a rider comes into the store, nothing is missing that screens count on', () => {
  const { store } = createBrumoStore();
  const { getState, dispatch } = store;
  dispatch(profiles.updateProfilesList([{ ...holey, _id: 'ada' }]));
  expect(getState().domain.profiles.ada).toMatchObject(whole);

  for (const action of [
    myProfile.requestMyProfileSuccess(holey),
    myProfile.updateMyProfile(holey),
    restore({ myProfile: holey }),
  ]) {
    dispatch(myProfile.updateMyProfile(profileInitialState));
    dispatch(action);
    expect(getState().myProfile).toMatchObject(whole);
  }
});
