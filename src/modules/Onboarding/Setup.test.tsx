/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import * as profiles from '@/api/profiles';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actAs } from '../../../test/actAs';
import { holdNext } from '../../../test/holdNext';
import { receivedCommands } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { pause, until } from '../../../test/until';
import { Setup } from './Setup';

/**
 * getByRole throws when no such button is shown, so a press fails at once instead of doing
 * nothing. Inside until, that failure serves as the signal to try again.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// The upload never ends, as without a connection.
jest.mock('@/shared/profile/useUploadProfileImage', () => ({
  // Each call returns a new promise that stays pending. A step that waited for the upload would
  // never call onNext, and the tests below would stop at the profile step.
  useUploadProfileImage: () => () => new Promise(() => {}),
}));

test('analytics report each step when it is shown, when it is new, and how it was left', async () => {
  // The spy has no replacement, so the real logEvent still runs while its calls are recorded.
  const log = jest.spyOn(usageAnalytics, 'logEvent');
  const { store } = createBrumoStore();
  store.dispatch(session.loginSuccess((await actAs('ada')).session));
  // splice(0) empties the record as it reads it, so each call of reported returns only the events
  // since the previous call.
  const reported = () =>
    log.mock.calls.splice(0).flatMap(([name, parameters]) => {
      // The name onboarding_view splits into an empty string and view, which gives an entry like
      // "view OVERVIEW 0". A name without the prefix has no second part and is dropped.
      const [, action] = name.split('onboarding_');
      return action ? `${action} ${parameters?.screen} ${parameters?.position}` : [];
    });
  const wizard = (
    <NavigationContainer>
      <Setup />
    </NavigationContainer>
  );

  const { unmount } = renderInApp(wizard, store);
  press('Go!');
  fireEvent.changeText(screen.getByLabelText('Enter a display name'), 'Ada Lind');
  press('Next');
  await until(() => {
    press('Skip');
    screen.getByText('Set your area');
  });
  expect(reported()).toEqual([
    'view OVERVIEW 0',
    'firstView OVERVIEW 0',
    'next OVERVIEW 0',
    'view PROFILE 1',
    'firstView PROFILE 1',
    'next PROFILE 1',
    'view RIDING_STYLES 2',
    'firstView RIDING_STYLES 2',
    'skip RIDING_STYLES 2',
    'view LOCATION 3',
    'firstView LOCATION 3',
  ]);

  // The new mount starts at position 0 again, but the set of viewed steps belongs to the module
  // and outlives it. Hence view is reported a second time and firstView is not.
  unmount();
  renderInApp(wizard, store);
  expect(reported()).toEqual(['view OVERVIEW 0']);
});

test('the name and the styles reach the server although the picture does not', async () => {
  const { store } = createBrumoStore();
  const bea = await actAs('bea');
  store.dispatch(session.loginSuccess(bea.session));
  renderInApp(
    <NavigationContainer>
      <Setup />
    </NavigationContainer>,
    store,
  );
  press('Go!');
  fireEvent.changeText(screen.getByLabelText('Enter a display name'), ' Bea Lind ');
  press('Next');
  const choose = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
  await until(() => choose('Trail'));
  choose('Enduro');
  press('Next');
  await until(() => screen.getByText('Set your area'));

  // Keeps the commands of this rider only, so that riders from other tests can't affect the
  // result.
  const sent = async (type: ActionTypes) =>
    (await receivedCommands(type)).filter(({ rider }) => rider === bea.id).map(({ data }) => data);
  // The name arrives with its outer spaces as typed, and each step sends its own update. The
  // server gets the styles in lower case, while the store below holds them as Trail and Enduro.
  expect(await sent(ActionTypes.PROFILE_VIEW_UPDATE)).toEqual([
    { username: ' Bea Lind ' },
    { ridingStyles: ['trail', 'enduro'] },
  ]);
  expect(await sent(ActionTypes.PROFILE_SET_USERNAME_READY)).toEqual([{}]);
  expect(store.getState().myProfile.ridingStyles).toMatchObject([{ style: 'Trail' }, { style: 'Enduro' }]);
});

test('a step that was skipped while it was being saved does not take the rider with it later', async () => {
  const { store } = createBrumoStore();
  const cleo = await actAs('cleo');
  store.dispatch(session.loginSuccess(cleo.session));
  renderInApp(
    <NavigationContainer>
      <Setup />
    </NavigationContainer>,
    store,
  );
  press('Go!');
  fireEvent.changeText(screen.getByLabelText('Enter a display name'), 'Cleo Lind');
  press('Next');
  await until(() => fireEvent.press(screen.getByRole('checkbox', { name: 'Trail' })));
  // Installed only once the styles are on screen, so that the saving of the styles is held and not
  // an earlier one.
  const release = holdNext(jest.spyOn(profiles, 'saveProfile'));
  press('Next');
  // The held step is number 2. Two skips lead to 3 and then 4, the garage, before its save is
  // released.
  press('Skip');
  press('Skip');
  release();
  await until(async () =>
    (await receivedCommands(ActionTypes.PROFILE_VIEW_UPDATE)).some(
      ({ rider, data }) => rider === cleo.id && data.ridingStyles,
    ),
  );
  // Gives the late onNext time to run after the server has the styles. Without the position check
  // in Setup, it would set position 2 + 1 = 3 and bring back the location step.
  await pause();
  expect(screen.getByText('Show off your bike')).toBeOnTheScreen();
});
