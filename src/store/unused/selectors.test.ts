/*
 * Checks which entries count as followed, and where a post's author comes from: the post at first,
 * the store once the profile is there.
 */
import { createBrumoStore } from '@/appStore';
import { domainActionCreators } from '../domain';
import { profileActionCreators as act } from '../myProfile/profileSlice';
import { getItemProfile, isProfileFollowed } from './selectors';

test('only records count as followed, not plain ids', () => {
  const following = ['ada', { _id: 'bo' }];
  expect(['me', 'ada', 'bo'].filter((profileId) => isProfileFollowed(following, profileId))).toEqual(['bo']);
});

test('authors are read from the store, always as the same objects', () => {
  const { store } = createBrumoStore();
  const items = ['Ada', 'Bo'].map((authorName) => ({ authorName }));
  const authors = () => items.map((item) => getItemProfile(store.getState(), { profileId: 'ada', item }));
  const [ada, bo] = authors();
  expect(ada).toEqual({ _id: 'ada', username: 'Ada' });
  // Changes the store but no author. `toEqual` would accept equal copies, so the objects are
  // compared with `===`.
  store.dispatch(act.setBio('changes no author'));
  expect(authors().map((author, index) => author === [ada, bo][index])).toEqual([true, true]);

  // Both posts have the profile id 'ada', so the stored profile now replaces even the author named
  // 'Bo'.
  store.dispatch(domainActionCreators.profile.updateProfile({ _id: 'ada', username: 'Ada L.' }));
  expect(authors()[1]).toMatchObject({ username: 'Ada L.', bikes: [] });
});
