/*
 * Checks when leaving a screen brings the tracking screen back. Both tests open a stack whose last
 * entry is in front, dispatch a pop and read `isVisible` from the store. The hook reacts to the
 * removal itself, so its returned function isn't needed here.
 */
import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { openScreens } from '../../../test/openScreens';
import { useReturnToTracking } from './useReturnToTracking';

function Rides({ route }: { route: { params: { via?: 'map' } } }) {
  useReturnToTracking(route.params.via === 'map');
  return null;
}

test.each([{ via: 'map' }, {}])(
  'an iPhone’s swipe shows the tracking screen again only if it was opened from there: %j',
  async (params) => {
    const { navigation, store } = openScreens({ Notifications: null, PastActivities: Rides }, [
      { name: 'Notifications' },
      { name: 'PastActivities', params },
    ]);
    // What the navigator dispatches after the swipe.
    await act(async () => navigation.dispatch(StackActions.pop()));
    expect(navigation.getCurrentRoute()?.name).toBe('Notifications');
    // Without `via`, the screen is popped just the same but the store stays unchanged.
    expect(store.getState().tracking.isVisible).toBe('via' in params);
  },
);

test('a screen that closes itself below another one does not show the tracking screen over it', async () => {
  const { navigation, store } = openScreens({ Notifications: null, PastActivities: Rides }, [
    { name: 'Notifications' },
    { name: 'PastActivities', params: { via: 'map' } },
    { name: 'Notifications' },
  ]);
  const stack = navigation.getRootState();
  // What `useCloseScreen` dispatches.
  const closeItself = { ...StackActions.pop(), source: stack?.routes[1]?.key, target: stack?.key };
  // `source` names the middle screen, so that one is removed with the same POP action as after a
  // swipe. Only the hook's focus check tells the two apart.
  await act(async () => navigation.dispatch(closeItself));
  expect(navigation.getRootState()?.routes).toHaveLength(2);
  expect(store.getState().tracking.isVisible).toBe(false);
});
