/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { outbox } from '@/api/outbox';
import { outboxEntries } from '@/api/outboxEntries';
import { createBrumoStore } from '@/appStore';
import { ActionTypes, EventCategory } from '@/model/commands';
import { PostType } from '@/model/entities';
import { BlockedUsersList } from '@/modules/Profile/blocked/BlockedUsersList';
import * as alerts from '@/platform/alerts';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { BlockedProfilesProvider, useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Waits for the persisted state: it contains the rider of the previous test, whose blocks would be fetched first. */
async function openStore() {
  const { store, persistor } = createBrumoStore();
  await until(persistor.isRestored);
  return store;
}

function Names() {
  const { youBlocked, blockedYou } = useBlockedProfilesContext();
  const names = [youBlocked, blockedYou].map((riders) => riders.map(({ username }) => username));
  return <Text>{JSON.stringify(names)}</Text>;
}

test('the posts of blocked riders, and of those who have blocked me, are removed from the store', async () => {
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

  const store = await openStore();
  renderInApp(
    <BlockedProfilesProvider>
      <Names />
    </BlockedProfilesProvider>,
    store,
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

test('a block can be undone, unless the server refuses, and the last choice counts', async () => {
  const [eve, finn] = [await actAs('evelyn'), await localServices.signUp('finn')];
  const store = await openStore();
  renderInApp(
    <NavigationContainer>
      <BlockedProfilesProvider>
        <BlockButton sink={finn.id} username="Finn" />
        <BlockedUsersList />
      </BlockedProfilesProvider>
    </NavigationContainer>,
    store,
  );
  act(() => void store.dispatch(profileActionCreators.updateMyProfile({ _id: eve.id })));
  const unblock = () => fireEvent.press(screen.getByRole('button', { name: 'Unblock: Finn' }));
  fireEvent.press(screen.getByText('block'));
  screen.getByText('Finn');
  await until(() => localServices.services.tables.blocks.has(`${eve.id}:${finn.id}`));

  await stageFault(ActionTypes.UNBLOCK, { status: 500 });
  unblock();
  screen.getByText('No blocked users');
  await until(() => screen.getByText('Finn'));
  unblock();
  await until(
    () => localServices.services.tables.blocks.filter(({ source }) => source === eve.id).length === 0,
  );
  screen.getByText('No blocked users');

  // The first block is refused when the rider has already changed their mind twice.
  allowLogged('staged_fault');
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
  await stageFault(ActionTypes.BLOCK, { status: 500, delayMs: 100 });
  fireEvent.press(screen.getByText('block'));
  unblock();
  fireEvent.press(screen.getByText('block'));
  await until(() => expect(alert).toHaveBeenCalled());
  screen.getByText('Finn');
});

test('the empty list is shown only after the server has confirmed it', async () => {
  const gina = await actAs('gina');
  const store = await openStore();
  store.dispatch(profileActionCreators.updateMyProfile({ _id: gina.id }));
  await stageFault('GET api/v1/profiles/blocks', { status: 500 });
  renderInApp(
    <BlockedProfilesProvider>
      <BlockedUsersList />
    </BlockedProfilesProvider>,
    store,
  );
  await until(() => screen.getByText('An unexpected problem occurred'));
  fireEvent.press(screen.getByRole('button', { name: /Tap to reload/ }));
  await until(() => screen.getByText('No blocked users'));
});

test('a block from an earlier run is shown as soon as the server has it', async () => {
  const [hal, ivar] = [await actAs('hal'), await localServices.signUp('ivar')];
  await ivar.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Ivar' });
  const data = { source: hal.id, sink: ivar.id };
  const action = { type: ActionTypes.BLOCK, data, eventCategory: EventCategory.INTERACTION };
  const command = { id: 'block', action: { ...action, createdAt: 1, userId: hal.id } };
  act(() => outboxEntries.change([{ rider: hal.id, command }]));

  const store = await openStore();
  store.dispatch(profileActionCreators.updateMyProfile({ _id: hal.id }));
  renderInApp(
    <NavigationContainer>
      <BlockedProfilesProvider>
        <BlockedUsersList />
      </BlockedProfilesProvider>
    </NavigationContainer>,
    store,
  );
  await until(() => screen.getByText('No blocked users'));
  outbox.resume();
  await until(() => screen.getByText('Ivar'));
});

function BlockButton(rider: { sink: string; username: string }) {
  const { block } = useBlockedProfilesContext();
  return <Text onPress={() => void block(rider)}>block</Text>;
}
