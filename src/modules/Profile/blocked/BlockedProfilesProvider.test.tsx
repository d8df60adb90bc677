/** @localServices */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { connectSession } from '@/api/http';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { localServices } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { BlockedProfilesProvider, useBlockedProfilesContext } from './BlockedProfilesProvider';

/**
 * Prints both lists as one JSON string, `youBlocked` first, so that the test can wait for one
 * exact text.
 */
function Names() {
  const { youBlocked, blockedYou } = useBlockedProfilesContext();
  const names = [youBlocked, blockedYou].map((riders) => riders.map(({ username }) => username));
  return <Text>{JSON.stringify(names)}</Text>;
}

test('the posts of riders who block each other leave the store', async () => {
  // The polling below sleeps with `setTimeout`, which under fake timers would not fire until
  // somebody advanced them.
  jest.useRealTimers();
  // The name gets a suffix, so "bert" becomes "bert rides", the text that the wait below looks
  // for.
  const signUp = async (name: string) => {
    const phone = await localServices.signUp(name);
    await phone.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: `${name} rides` });
    return phone;
  };
  const [ada, bert, cleo, dana] = [
    await signUp('ada'),
    await signUp('bert'),
    await signUp('cleo'),
    await signUp('dana'),
  ];
  // One block in each direction: ada blocks bert, and cleo blocks ada. Dana takes part in neither,
  // so her post has to survive.
  await ada.command(ActionTypes.BLOCK, { source: ada.id, sink: bert.id });
  await cleo.command(ActionTypes.BLOCK, { source: cleo.id, sink: ada.id });
  // The session belongs to ada, so the blocks are seen from her side.
  connectSession({ getAccessToken: () => ada.session.accessToken, renewAccessToken: async () => null });

  const { store } = renderInApp(
    <BlockedProfilesProvider>
      <Names />
    </BlockedProfilesProvider>,
  );
  const post = (ownerId: string) => ({ ownerId, data: { type: PostType.Post } as const });
  const posts = { byBert: post(bert.id), byCleo: post(cleo.id), byDana: post(dana.id) };
  act(() => {
    store.dispatch(domainActionCreators.post.updatePosts(posts));
    store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id }));
  });
  // Nothing has been awaited since the dispatch, so all three posts must still be there. Otherwise
  // the last check could pass without any removal.
  expect(Object.keys(store.getState().domain.posts)).toHaveLength(3);

  // Checks every 10 ms, inside `act` so that React applies the updates. The loop has no limit of
  // its own.
  while (!screen.queryByText('[["bert rides"],["cleo rides"]]'))
    await act(() => new Promise((done) => setTimeout(done, 10)));
  expect(Object.keys(store.getState().domain.posts)).toEqual(['byDana']);
});
