/*
 * Drives the compose menu through a real navigation container with stub screens, while the action
 * sheet and the media library are mocked. The tests check where the entries lead and what they
 * pass on, and that the menu gives way while a video is prepared or a ride is tracked. Each test
 * calls `openClub` first, as the presses need the rendered button.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { PostType } from '@/model/entities';
import { actionCreators as tracking } from '@/modules/Tracking/trackingSlice';
import * as actionSheet from '@/platform/actionSheet';
import { mediaPicker } from '@/platform/mediaPicker';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { PortalProvider } from '@/shared/portals/PortalProvider';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { allowLogged } from '../../../../test/logged';
import { renderInApp } from '../../../../test/render';
import { withModals } from '../../../../test/withModals';
import { ComposeActionButton } from './ComposeActionButton';

const Stack = createNativeStackNavigator();
/**
 * The override has to show up as `locationId` in the parameters of the composer.
 */
const Club = () => <ComposeActionButton composeNavigationParamOverrides={{ locationId: 'club' }} />;
const Other = () => null;

function openClub() {
  const navigation = createNavigationContainerRef();
  const { store } = renderInApp(
    withModals(
      <PortalProvider>
        <NavigationContainer ref={navigation}>
          <WhitePortal name="compose-button" />
          <Stack.Navigator>
            <Stack.Screen name="Club" component={Club} />
            <Stack.Screen name="Compose" component={Other} />
            <Stack.Screen name="Main" component={Other} />
          </Stack.Navigator>
        </NavigationContainer>
      </PortalProvider>,
    ),
  );
  // Has to come after rendering, as the container fills the ref only when it is mounted.
  TopLevelNavigation.setTopLevelNavigator(navigation.current);
  return { navigation, store };
}

/**
 * `getByRole` throws unless exactly one button has the name, so a press also checks that the entry
 * is there.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function expectClosed() {
  // Pending timers run first, so that the checks see the menu after its delayed updates.
  act(() => jest.runAllTimers());
  screen.getByRole('button', { name: 'Create' });
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
}

/**
 * What the post and the video entry have in common. The club's id replaces the default
 * `locationId` of null, which shows that the destination wins over the defaults.
 */
const clubPost = { type: PostType.Post, locationId: 'club', disableDuplicatePost: false, parent: null };
const video = { path: 'ride.mp4', mime: 'video/mp4', width: 1, height: 1, size: 1 };

test.each([
  ['Event / Meetup', 'event', 'Main', { screen: 'Events' }],
  ['Post', 'post', 'Compose', { ...clubPost, composeTitle: 'Image Post', defaultMediaType: 'gallery' }],
  [
    'Video',
    'video',
    'Compose',
    {
      ...clubPost,
      composeTitle: 'Video Post',
      defaultMediaType: 'video',
      setMediaLoading: true,
      localMedia: [{ ...video, sort: 0, type: 'video', key: expect.any(String) }],
    },
  ],
])('"%s" opens its screen, and the menu is closed afterwards', async (label, name, route, params) => {
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue([video]);
  const logEvent = jest.spyOn(usageAnalytics, 'logEvent');
  const { navigation } = openClub();
  press('Create');
  // The video entry navigates only after the mocked promises have resolved, so the press is
  // awaited inside an asynchronous `act`.
  await act(async () => press(label));
  // `toMatchObject` ignores further parameters, such as `disableShareableDropdown`.
  expect(navigation.getCurrentRoute()).toMatchObject({ name: route, params });
  expect(logEvent).toHaveBeenCalledWith('compose_button_selected', { name, screen: 'Club' });
  act(() => navigation.goBack());
  expectClosed();
});

test('nothing else can be started while the phone prepares a video', async () => {
  allowLogged('left without a video');
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  // Only a placeholder for the type checker: the promise's executor runs at once and puts the real
  // `resolve` here before anything is pressed.
  let finish = (_: []) => {};
  jest.spyOn(mediaPicker, 'openLibrary').mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  openClub();
  press('Create');
  await act(async () => press('Video'));
  // The library has not answered yet, so neither the menu's entries nor its main button may be
  // found.
  expect(screen.queryAllByRole('button')).toEqual([]);
  // An empty list means that there is no video. The rider stays on the screen, and the entries are
  // available again.
  await act(async () => finish([]));
  screen.getByRole('button', { name: 'Post' });
});

test('is hidden while ride tracking is open', () => {
  const { store } = openClub();
  press('Create');
  press('Track Ride');
  expect(screen.queryByRole('button', { name: 'Create' })).toBeNull();
  // Ends the tracking through the store, as the hidden button can't do it. `void` keeps the
  // dispatched action from becoming the callback's return value.
  act(() => void store.dispatch(tracking.toggle(false)));
  expectClosed();
});
