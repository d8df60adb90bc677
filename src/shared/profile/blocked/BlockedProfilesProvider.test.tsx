/** @localServices */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { localServices } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { BlockedProfilesProvider, useBlockedProfilesContext } from './BlockedProfilesProvider';

function Names() {
  const { youBlocked, blockedYou } = useBlockedProfilesContext();
  const names = [youBlocked, blockedYou].map((riders) => riders.map(({ username }) => username));
  return <Text>{JSON.stringify(names)}</Text>;
}

test('the posts of riders who block each other leave the store', async () => {
  const ada = await actAs('ada');
  const [bert, cleo, dana] = [
    await localServices.signUp('bert'),
    await localServices.signUp('cleo'),
    await localServices.signUp('dana'),
  ];
  await bert.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bert' });
  await cleo.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Cleo' });
  await ada.command(ActionTypes.BLOCK, { source: ada.id, sink: bert.id });
  await cleo.command(ActionTypes.BLOCK, { source: cleo.id, sink: ada.id });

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
  expect(Object.keys(store.getState().domain.posts)).toHaveLength(3);

  await until(() => screen.getByText('[["Bert"],["Cleo"]]'));
  expect(Object.keys(store.getState().domain.posts)).toEqual(['byDana']);
});
