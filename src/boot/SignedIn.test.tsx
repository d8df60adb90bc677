/** @localServices */
import { act } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { permissions } from '@/platform/permissions';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actionCreators as boot } from '@/store/bootSlice';
import { renderInApp } from '../../test/render';
import { signInAs } from '../../test/signInAs';
import { pause, until } from '../../test/until';
import { SignedIn } from './SignedIn';

// The navigator renders nothing here, so the calls that the test counts come from what SignedIn
// mounts around it.
jest.mock('@/navigation/RootNavigator', () => ({ RootNavigator: () => null }));

const INVITATION = '/?route=Feed&referrerProfileId=9';
const EVENT = '/?route=EventDetails&eventId=5';

// Each row gives the first value of viewedTutorial, the waiting link and the screens it should
// open. The same invitation opens nothing for a new rider but Main for one who has seen the
// tutorial.
test.each([
  [false, INVITATION, []],
  [false, EVENT, ['EventDetails']],
  [true, INVITATION, ['Main']],
])(
  'with viewedTutorial %p, %s opens %j, and nothing disturbs the first-run setup',
  async (viewedTutorial, link, opened) => {
    jest.spyOn(permissions, 'check').mockResolvedValue('denied');
    const requestPermission = jest.spyOn(permissions, 'request').mockResolvedValue('denied');
    const navigate = jest.spyOn(TopLevelNavigation, 'navigate').mockReturnValue();
    const events = jest.spyOn(usageAnalytics, 'logEvent').mockReturnValue();
    // Spying again on a method that is already spied on returns the same mock, so calls from the
    // previous row have to be cleared.
    for (const spy of [requestPermission, navigate, events]) spy.mockClear();
    // Puts the number of permission requests first and the opened screens after it, for example
    // [1, 'EventDetails'].
    const calls = () => [requestPermission.mock.calls.length, ...navigate.mock.calls.map(([name]) => name)];

    const { session: response } = await signInAs();
    const profile = { ...response.profile, viewedTutorial };
    const { store, persistor } = createBrumoStore();
    await until(persistor.isRestored);
    // The profile must be in the store before the render, because SignedIn keeps the first
    // viewedTutorial it sees and derives the setup from it.
    store.dispatch(session.loginSuccess({ ...response, profile, firstSession: !viewedTutorial }));
    store.dispatch(boot.setDynamicLink(link));
    renderInApp(
      <AppNavigationContainer>
        <SignedIn />
      </AppNavigationContainer>,
      store,
    );
    // The system's dialog about the location sends the application to the background and back.
    act(() => store.dispatch(session.autoLogin({ ...profile, viewedTutorial: true })));
    await pause();
    // The profile now says true for every row, yet a rider who started with false is still in the
    // setup: no permission request and no navigation may have happened.
    expect(calls()).toEqual(viewedTutorial ? [1, ...opened] : [0]);

    // This ends the setup of a new rider. For the others SignedIn has already set the flag, so the
    // expected calls stay the same and nothing may run twice.
    act(() => store.dispatch(boot.toggleAfterOnboarding(true)));
    await pause();
    expect(calls()).toEqual([1, ...opened]);
    const registrations = events.mock.calls.filter(([name]) => name === 'share_registered_from_share');
    // Both rows of new riders expect one registration event, also the one whose link opens an
    // event.
    expect(registrations).toHaveLength(viewedTutorial ? 0 : 1);
  },
);
