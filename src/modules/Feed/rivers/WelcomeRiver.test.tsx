/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { configContext } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import { ActionTypes } from '@/model/commands';
import * as actionSheet from '@/platform/actionSheet';
import { currentToasts } from '@/shared/toasts/toasts';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { WelcomeRiverRenderer } from './WelcomeRiver';

/**
 * GeoJSON puts the longitude first: 14 east, 43 north. All three riders share this point, so they
 * are near each other.
 */
const location = { location: { type: 'Point', coordinates: [14, 43] } };

// One story whose steps build on each other: a welcome that fails, one that succeeds, a follow,
// then a dismissal of each rider. The final check of the commands depends on all of them.
test('welcomes new riders, confirms only a welcome that was sent, and disappears after the last rider', async () => {
  const riders: string[] = [];
  for (const name of ['bo', 'cem']) {
    const phone = await localServices.signUp(name);
    riders.push(phone.id);
    await phone.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: `the ${name}`, location });
  }
  const ada = await actAs('ada');
  await ada.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'the ada', location });

  // The river renders nothing unless this flag is on. The other settings keep their configured
  // values.
  const config = { ...configService.unsafeConfig(), NEW_USER_RIVER_ENABLED: true };
  const { store } = renderInApp(
    <configContext.Provider value={config}>
      <NavigationContainer>
        <WelcomeRiverRenderer />
      </NavigationContainer>
    </configContext.Provider>,
  );
  // The buttons' labels end in the username, which tells apart the same button on two cards.
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  await until(() => screen.getByText('the bo'));

  // Has to be staged before the press. It affects one command, as the same press succeeds further
  // down.
  await stageFault(ActionTypes.SAVE_WELCOME_EVENT, { status: 500 });
  press('Like: the bo');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  // The error has arrived by now, so a confirmation shown too early would be in this list.
  expect(currentToasts().map(({ text }) => text)).toEqual([]);
  press('Like: the bo');
  await until(() =>
    expect(currentToasts().map(({ text }) => text)).toEqual(['A welcome to Brumo has been sent']),
  );

  // "Follow" never ends a subscription that exists already.
  act(() => void store.dispatch(profileActionCreators.followSuccess(riders[0] ?? '')));
  // Stands for a choice in the menu: the result is the position of the option, here 0 for
  // "Follow".
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(0);
  press('Options: the bo');
  await until(() => expect(currentToasts().at(-1)?.text).toBe('Rider followed'));
  // The confirmation alone doesn't prove this, since a toggle that unfollowed could lead to the
  // same toast.
  expect(await receivedCommands(ActionTypes.DELETE_SUBSCRIBER)).toEqual([]);

  for (const name of ['bo', 'cem']) {
    jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(2);
    press(`Options: the ${name}`);
    // The card leaves only after its fade and after the store has the dismissal, hence the wait.
    await until(() => !screen.queryByText(`the ${name}`));
  }
  // The heading goes too, because a river without riders renders nothing.
  expect(screen.queryByText('Welcome new riders!')).toBeNull();
  const sent = await receivedCommands(ActionTypes.SAVE_WELCOME_EVENT);
  // Arrays must have equal length to match, so this also shows that the failed welcome isn't among
  // the received commands and that following sent no welcome event.
  expect(sent.map(({ data }) => data)).toMatchObject(
    ['Like', 'Dismiss', 'Dismiss'].map((type) => ({ type })),
  );
});
