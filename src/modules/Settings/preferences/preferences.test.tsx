/** @localServices */
import { fireEvent, screen } from '@testing-library/react-native';
import { ActionTypes } from '@/model/commands';
import { Themes } from '@/model/entities';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { receivedCommands, stageFault } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { GeneralSettingsScreen } from './GeneralSettingsScreen';
import { NotificationSettingsScreen } from './NotificationSettingsScreen';

/**
 * Set anew before each test. The helper sent() keeps only the commands with this rider's id.
 */
let rider: Phone;

beforeEach(async () => {
  rider = await actAs();
});

/** Refused commands are not included. */
const sent = async () =>
  (await receivedCommands(ActionTypes.SAVE_SETTINGS))
    .filter((command) => command.rider === rider.id)
    .map(({ data }) => data);
const toggle = (name: string, isOn: boolean) =>
  fireEvent(screen.getByRole('switch', { name }), 'valueChange', isOn);
/**
 * In the order on the screen, so a group's global switch comes before those of its options.
 */
const switches = () => screen.getAllByRole('switch').map(({ props }) => props.value);

test('a switch and a choice change at once, and only the changed setting is sent', async () => {
  const { store } = renderInApp(<GeneralSettingsScreen />);
  // Metric units, autoplay and dark mode, as they stand before any change.
  expect(switches()).toEqual([false, true, false]);
  toggle('Darkmode', true);
  // Checked without waiting, so the store must change before the server has answered.
  expect(store.getState().settings.theme).toBe(Themes.dark);
  await until(async () => expect(await sent()).toEqual([{ theme: 'dark' }]));
  fireEvent.press(screen.getByRole('radio', { name: 'Following' }));
  expect(screen.getByRole('radio', { name: 'Following' })).toBeChecked();
  // The second command holds the feed alone. The theme from the first one must not be sent again.
  await until(async () => expect((await sent())[1]).toEqual({ preferredFeed: { feed: 'following' } }));
});

test('all notifications are switched off at once; after a refusal the rider sees an error, and they are on again; a single one is sent with the others', async () => {
  const { store } = renderInApp(<NotificationSettingsScreen />);
  // Makes the server refuse the first save. That command never shows up in sent(), so index 0
  // below is the second attempt.
  await stageFault(ActionTypes.SAVE_SETTINGS, { status: 500 });
  toggle('Notifications', false);
  // Seven channels and the global switch make eight.
  expect(switches()).toEqual(Array(8).fill(false));
  await until(() => expect(switches()).toEqual(Array(8).fill(true)));
  expect(store.getState().notificationBar.errorMessage).toBeTruthy();

  toggle('Notifications', false);
  await until(async () => expect(Object.keys((await sent())[0]?.channels ?? {})).toHaveLength(7));
  // Taken before the next switch, when all channels are off, to check that the others are sent
  // unchanged.
  const { channels } = store.getState().settings;
  toggle('Event Updates', true);
  // One channel is enough to turn the global switch on, at index 0. Event Updates is the fifth
  // channel, so it has index 5.
  expect(switches()).toEqual([true, false, false, false, false, true, false, false]);
  const updates = { domain: 'event', qualifier: ['scheduling'], subscribed: true };
  await until(async () =>
    expect((await sent())[1]).toEqual({ channels: { ...channels, 'event-scheduling': updates } }),
  );
});
