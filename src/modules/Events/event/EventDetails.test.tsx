/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onOutdated } from '@/api/reportFailedAction';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { EventChanges } from '@/model/records';
import type { OnEventNavigateActions } from '@/model/routes';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import { actionCreators as events, getEvent } from '@/store/domain/events';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { holdResponses } from '../../../../test/holdResponses';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { signInAs } from '../../../../test/signInAs';
import { until } from '../../../../test/until';
import { refreshEvent } from '../requestEvent';
import { EventDetails } from './EventDetails';

/**
 * Opens the details screen for events in the local services and checks what Ada sees and what
 * reaches the services. Both riders are set up once for all tests, so each test creates its events
 * under ids of its own. Commands given through a phone bypass the screen, to prepare data or to
 * act as another rider. No real menu opens: a mock answers in its place with the index of an
 * option.
 */
const HOUR = 3_600_000;
const { tables } = localServices.services;
/**
 * `null` stands for a menu closed without a choice. Tests that choose something queue an index for
 * the next menu.
 */
const sheet = jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(null);

let ada: Phone;
let bert: Phone;
beforeAll(async () => {
  ada = await signInAs('ada');
  bert = await localServices.signUp('bert');
});
// Forgets the calls but keeps the `null` answer, so `mock.calls[0]` is the first menu of the
// current test.
beforeEach(() => sheet.mockClear());

/**
 * Unless `changes` says otherwise, the event begins in an hour and lasts an hour. They are spread
 * last, so they win over the defaults.
 */
const createEvent = (by: Phone, id: string, changes: EventChanges = {}) =>
  by.command(
    ActionTypes.CREATE_EVENT,
    {
      title: 'Soup',
      startDate: Date.now() + HOUR,
      endDate: Date.now() + 2 * HOUR,
      location: { humanized: 'The pass' },
      ...changes,
    },
    id,
  );

/**
 * `EventInviteUser` is registered without a component, as the tests check only that the app
 * navigates there. Ada's profile can't be stored earlier, since `openScreens` returns the store.
 */
function open(eventId: string, action?: `${OnEventNavigateActions}`) {
  const opened = openScreens({ EventDetails, EventInviteUser: null }, [
    { name: 'EventDetails', params: { eventId, action } },
  ]);
  opened.store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
  return opened;
}

/**
 * In the order of the menu, because `reserve` turns a word into the index that the mock returns:
 * `Interested` gives 1.
 */
const reservationOptions = ['Going', 'Interested', 'Not Going'];

/** The first of the buttons with these words: the links to the lists of riders come after it. */
function reservationButton() {
  const [button] = screen.getAllByRole('button', { name: /^(RSVP for this event|Going|Interested)$/ });
  if (!button) throw new Error('No button');
  return button;
}

/** Chooses a reservation from the menu that the button opens. */
function reserve(option: string) {
  // Queued before the press, since the press opens the menu that takes this answer.
  sheet.mockResolvedValueOnce(reservationOptions.indexOf(option));
  fireEvent.press(reservationButton());
}

/**
 * Began two hours ago and ended an hour ago.
 */
const ended: EventChanges = { startDate: Date.now() - 2 * HOUR, endDate: Date.now() - HOUR };
// Each row gives the case, the organiser, the event's changes or its cancellation, the texts on
// the screen and the options in the menu.
test.each<[string, 'ada' | 'bert', EventChanges | 'cancelled', string[], string[]]>([
  [
    'a guest',
    'bert',
    {},
    ['RSVP for this event', 'Invite riders'],
    ['Get a link...', 'Post to your feed', 'Report Event'],
  ],
  [
    'the organiser',
    'ada',
    {},
    ['Invite riders'],
    ['Edit Event', 'Invite', 'Get a link...', 'Post to your feed', 'Cancel Event'],
  ],
  ['a guest of an event that is over', 'bert', ended, [], ['Report Event']],
  ['a guest of a cancelled event', 'bert', 'cancelled', ['Cancelled'], ['Report Event']],
  ['the organiser of an event that is over', 'ada', ended, [], []],
])('%s sees what applies to them', async (name, organiser, state, expected, menu) => {
  // Makes a distinct id of each row's name: `a guest` becomes `a-guest`.
  const id = name.replaceAll(' ', '-');
  const phone = organiser === 'ada' ? ada : bert;
  await createEvent(phone, id, state === 'cancelled' ? {} : state);
  if (state === 'cancelled') await phone.command(ActionTypes.CANCEL_EVENT, { id });
  open(id);
  await until(() => screen.getByText('Soup'));
  const all = ['Cancelled', 'RSVP for this event', 'Invite riders'];
  // The texts that must be absent are checked as well, since an unexpected one would make the
  // lists differ. `expected` has to follow the order of `all`.
  expect(all.filter((text) => screen.queryByText(text))).toEqual(expected);
  const more = screen.queryByRole('button', { name: 'Options' });
  if (more) fireEvent.press(more);
  // Without an options button no menu opens and there is no first call, so the list is empty, as
  // the last row expects.
  expect(sheet.mock.calls[0]?.[0].options.map(({ text }) => text) ?? []).toEqual(menu);
});

test('a reservation shows at once; of several quick changes, only the last one is sent and counted', async () => {
  await createEvent(bert, 'answered');
  const { store } = open('answered');
  await until(() => screen.getByText('Soup'));
  // The response to `Going` is held back while the next two choices are made. After its release
  // only the latest follows, so the services receive `accepted` and then `declined`, but never
  // `interested`.
  const first = await holdResponses(async () => reserve('Going'));
  await until(() => expect(reservationButton()).toHaveTextContent('Going'));
  reserve('Interested');
  await until(() => expect(reservationButton()).toHaveTextContent('Interested'));
  reserve('Not Going');
  await until(() => expect(reservationButton()).toHaveTextContent('RSVP for this event'));
  // Each change moves the rider's single reservation: `accepted` goes to 1, then back to 0 as
  // `interested` becomes 1, and at last only `declined` is 1.
  const rsvpCount = { accepted: 0, interested: 0, declined: 1 };
  expect(getEvent(store.getState(), 'answered').rsvpCount).toEqual(rsvpCount);
  await first.release();
  await until(() => expect(tables.events.get('answered')?.rsvpCount).toEqual(rsvpCount));
  const sent = (await receivedCommands(ActionTypes.ADD_EVENT_RESERVATION)).map(({ data }) => data);
  // Other tests send reservations too, so only those for this event are compared.
  expect(sent.filter((data) => 'id' in data && data.id === 'answered')).toEqual(
    ['accepted', 'declined'].map((status) => ({ id: 'answered', status })),
  );
  expect(getEvent(store.getState(), 'answered')).toMatchObject({ rsvpStatus: 'declined', rsvpCount });
});

test('a reservation for an event that was cancelled meanwhile shows an error and the cancellation', async () => {
  allowLogged('event_over');
  await createEvent(bert, 'late');
  const { store } = open('late');
  // Fetches the event again when an action turns out to rest on outdated data. That brings the
  // cancellation to the screen.
  onOutdated(() => void refreshEvent(store, 'late'));
  await until(() => screen.getByText('Soup'));
  // Cancelled after the screen has loaded the event, so the rider still sees the button and can
  // press it.
  await bert.command(ActionTypes.CANCEL_EVENT, { id: 'late' });
  reserve('Going');
  await until(() => screen.getByText('Cancelled'));
  const message = 'This event is over or was cancelled';
  await until(() => expect(store.getState().notificationBar.errorMessage).toBe(message));
  // The rejected reservation isn't left in the count.
  screen.getByRole('button', { name: 'Going: 0' });
});

// The number is the event's age in milliseconds: 0 is just created, `HOUR` an hour old.
test.each<[string, 'ada' | 'bert', number, string]>([
  ['her own new one stays, since the server may not have it yet', 'ada', 0, 'Stew'],
  ['her own older one is gone', 'ada', HOUR, 'Looks like this Event no longer exists'],
  ["another rider's new one is gone", 'bert', 0, 'Looks like this Event no longer exists'],
])('an event that the server does not find: %s', async (_, by, age, expected) => {
  allowLogged('event_not_found', '404');
  const owner = { ada, bert }[by];
  const id = `${by}-${age}`;
  await createEvent(owner, id);
  const { store } = open(id);
  await until(() => screen.getByText('Soup'));
  // Deleted straight from the table, without a command, so the app learns of it only from the
  // refetch.
  tables.events.delete(id);
  // Gives the stored event the age to test and a new title. `Stew` on the screen then shows that
  // the stored event survived the failed refetch.
  const changes = { id, title: 'Stew', createdAt: Date.now() - age, ownerId: owner.id };
  act(() => void store.dispatch(events.updateEvent(changes)));
  // The request may be rejected; what counts here is the screen afterwards.
  await act(() => refreshEvent(store, id).catch(() => {}));
  screen.getByText(expected);
});

test('times on a later day are shown with their date', async () => {
  // The start is an hour from now, the departure 25 hours and the end 49 hours from now, so both
  // later times fall on other days than the start.
  const startDate = Date.now() + HOUR;
  const [kickstandsUpDate, endDate] = [startDate + 24 * HOUR, startDate + 48 * HOUR];
  await createEvent(bert, 'camp', { startDate, kickstandsUpDate, endDate });
  open('camp');
  // The start appears as a time alone, the format `p`. The later ones need `PPp`, with the date.
  await until(() => screen.getByText(I18n.formatDate(startDate, 'p')));
  for (const time of [kickstandsUpDate, endDate]) screen.getByText(I18n.formatDate(time, 'PPp'));
});

test('a departure time that the organiser has removed disappears when the event is refetched', async () => {
  const times = { startDate: Date.now() + HOUR, endDate: Date.now() + 2 * HOUR };
  await createEvent(bert, 'rolling', { ...times, kickstandsUpDate: times.endDate });
  const { store } = open('rolling');
  await until(() => screen.getByText('Kickstands Up'));
  // `null` clears the departure time on the server, while the store still holds the old one until
  // the refetch.
  await bert.command(ActionTypes.UPDATE_EVENT, {
    id: 'rolling',
    title: 'Soup',
    ...times,
    kickstandsUpDate: null,
  });
  await act(() => refreshEvent(store, 'rolling'));
  expect(screen.queryByText('Kickstands Up')).toBeNull();
});

test('the organiser confirms a cancellation and can retry it, and the guests are notified once', async () => {
  // Presses the second button of the alert at once, which confirms the cancellation.
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1]?.onPress?.());
  await createEvent(ada, 'rain');
  await bert.command(ActionTypes.ADD_EVENT_RESERVATION, { id: 'rain', status: 'accepted' });
  const { store } = open('rain');
  await until(() => screen.getByText('Soup'));
  const cancel = () =>
    act(async () => {
      // Counted from 0, index 4 is `Cancel Event` in the organiser's menu, after editing,
      // inviting, the link and the post.
      sheet.mockResolvedValueOnce(4);
      fireEvent.press(screen.getByRole('button', { name: 'Options' }));
    });
  // The first attempt fails with status 500: an error is shown and the event isn't marked as
  // cancelled.
  await stageFault(ActionTypes.CANCEL_EVENT, { status: 500 });
  await cancel();
  await until(() => store.getState().notificationBar.errorMessage !== '');
  expect(screen.queryByText('Cancelled')).toBeNull();
  // This time the response is dropped. The cancellation shows at once and the options button goes,
  // but the success message is still empty and comes only later.
  await stageFault(ActionTypes.CANCEL_EVENT, { drop: 'response', delayMs: 300 });
  await cancel();
  screen.getByText('Cancelled');
  expect(store.getState().notificationBar.successMessage).toBe('');
  expect(screen.queryByRole('button', { name: 'Options' })).toBeNull();
  await until(() => expect(store.getState().notificationBar.successMessage).toBe('Event cancelled'));
  expect(tables.events.get('rain')?.status).toBe('cancelled');
  const received = tables.notifications.filter(({ to }) => to === bert.id);
  // Bert accepted the event, so he is told of the cancellation, and just once in spite of the
  // failed attempt and the lost response.
  expect(received.filter(({ navigationParams }) => navigationParams?.eventId === 'rain')).toHaveLength(1);
});

test("a press on a card's buttons opens the event with the reservation menu or the invitations", async () => {
  await createEvent(bert, 'river');
  open('river', 'rsvpActionSheeet');
  // Nothing was pressed: the `action` param alone opens the menu.
  await until(() =>
    expect(sheet.mock.calls[0]?.[0].options.map(({ text }) => text)).toEqual(reservationOptions),
  );
  // Closes the first screen, so that the second one starts afresh with its own action.
  screen.unmount();
  const { navigation } = open('river', 'shareActionSheet');
  await until(() => navigation.getCurrentRoute()?.name === 'EventInviteUser');
});
