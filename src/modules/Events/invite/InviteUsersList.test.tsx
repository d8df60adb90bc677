/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { InviteUsersList } from './InviteUsersList';

test('an invitation shows when the list is opened again, and is sent once although responses are lost', async () => {
  const ada = await actAs('ada');
  const bert = await localServices.signUp('bert');
  await bert.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bert' });
  // The event starts in one hour and ends in two, so it still lies ahead while the test runs.
  const times = { startDate: Date.now() + 3_600_000, endDate: Date.now() + 7_200_000 };
  await ada.command(ActionTypes.CREATE_EVENT, { title: 'Soup', ...times }, 'soup');
  // One store serves both openings of the list, so what the first one records is there for the
  // second.
  const { store } = createBrumoStore();
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
  const open = () =>
    openScreens(
      { EventInviteUser: InviteUsersList },
      [{ name: 'EventInviteUser', params: { event: { id: 'soup' } } }],
      store,
    );
  // Returns a function so that `until` can poll it. A missing button gives `false` for either
  // value, so `isInvited(false)` also waits for Bert to appear in the list.
  const isInvited = (disabled: boolean) => () =>
    screen.queryByRole('button', { name: 'Invite: Bert', disabled }) !== null;
  const invite = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Invite: Bert' })));

  open();
  await until(isInvited(false));
  await stageFault(ActionTypes.SEND_EVENT_INVITE, { status: 500 });
  await invite();
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/Could not invite/));
  // The failed attempt must leave the button enabled, or Ada could not try again.
  expect(isInvited(false)()).toBe(true);

  // Here the server handles the command but its response is lost, unlike the refusal with status
  // 500 above.
  await stageFault(ActionTypes.SEND_EVENT_INVITE, { drop: 'response', times: 2 });
  await invite();
  expect(isInvited(true)()).toBe(true);
  // Unmounting discards all component state, so a button that is disabled after reopening must get
  // this from the store.
  screen.unmount();
  open();
  await until(isInvited(true));
  await until(async () => expect(await receivedCommands(ActionTypes.SEND_EVENT_INVITE)).toHaveLength(3));
  // Although the command arrives several times, Bert must get a single notification of the
  // invitation.
  const received = localServices.services.tables.notifications.filter(({ to }) => to === bert.id);
  expect(received.filter(({ localized }) => localized?.key.includes('events.invited'))).toHaveLength(1);
});
