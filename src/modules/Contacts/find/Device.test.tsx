/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import * as contacts from '@/platform/contacts';
import { permissions } from '@/platform/permissions';
import * as systemSettings from '@/platform/systemSettings';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { mockAppState } from '../../../../test/mockAppState';
import { openScreens } from '../../../../test/openScreens';
import { pause, until } from '../../../../test/until';
import { actionCreators } from '../contactsSlice';
import { Device } from './Device';

/**
 * The given name also serves as `recordID`, which is the list's key, so the names within one test
 * must differ.
 */
const person = (givenName: string, email: string) => ({
  recordID: givenName,
  givenName,
  familyName: '',
  emailAddresses: [{ email }],
  phoneNumbers: [],
});

const { acquaintances, profiles } = localServices.services.tables;
beforeAll(async () => {
  const friend = await localServices.signUp('bert');
  profiles.update(friend.id, { username: 'bert' });
});

/**
 * Each call creates a new store, so matches and statuses of one test do not reach the next. The
 * rider is logged in before the screen opens, because the screen sends its requests on opening.
 */
async function open(rider: string) {
  const { store } = createBrumoStore();
  store.dispatch(session.loginSuccess((await actAs(rider)).session));
  openScreens({ Contacts: Device }, [{ name: 'Contacts' }], store);
  return store;
}

// Two different requests fail in turn, first the sending of the address book and then the fetching
// of the matches, and each is repeated with the reload button.
test('refused requests can be retried, and the address book finds riders', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  jest
    .spyOn(contacts, 'getContacts')
    .mockResolvedValue([person('Zoe', 'zoe@example.com'), person('Albert', 'Bert@Example.com')]);
  // Must be staged before the screen opens: with the permission granted, the address book is sent
  // without a tap.
  await stageFault(ActionTypes.SAVE_DEVICE_CONTACTS, { status: 500 });
  const tag = jest.spyOn(logger, 'tag');
  const { size } = acquaintances;
  const store = await open('ada');
  await until(() => fireEvent.press(screen.getByText('Tap to reload')));
  // Two contacts are sent, but the table grows by one row.
  await until(() => acquaintances.size === size + 1);
  // Staged only after the address book has been saved, so that this fault meets a fetch made after
  // that.
  await stageFault('GET api/v2/users/contacts/device', { status: 500 });
  // The server's message that it is done, or the timeout after a minute.
  act(() => void store.dispatch(actionCreators.setDeviceSavingStatus('completed')));
  await until(() => fireEvent.press(screen.getByText('Tap to reload')));
  await until(() => screen.getByText('bert'));
  screen.getByText('Zoe');
  // One entry for each of the two failures: a retry that succeeds logs nothing.
  expect(tag.mock.calls).toEqual([['contacts'], ['contacts']]);
});

test('earlier matches show while the server searches for others', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  jest.spyOn(contacts, 'getContacts').mockResolvedValue([person('Albert', 'Bert@Example.com')]);
  await stageFault('GET api/v2/users/contacts/device', { delayMs: 200 });
  await open('erin');
  await until(() => screen.getByText('bert'));
  // Not wrapped in `until`: the message must be there at the very moment the match appears.
  screen.getByText(/^Searching for new matches/);
});

test('the address book is sent once, although closing the permission dialog also resumes the application', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  // Reading takes 20 ms, so that a second trigger arrives while the first is still reading.
  jest.spyOn(contacts, 'getContacts').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    return [person('Zoe', 'zoe@example.com')];
  });
  const setAppState = mockAppState();
  // The order matters: the permission already counts as granted when the application resumes, and
  // only then does the request itself return. Both paths could therefore start a sending.
  jest.spyOn(permissions, 'request').mockImplementation(async () => {
    jest.spyOn(permissions, 'check').mockResolvedValue('granted');
    setAppState('active');
    return 'granted';
  });
  // The commands of earlier tests may be counted too, so the test compares with the number before.
  const countSent = async () => (await receivedCommands(ActionTypes.SAVE_DEVICE_CONTACTS)).length;
  const before = await countSent();
  await open('dana');
  await until(() => fireEvent.press(screen.getByText('Connect')));
  await until(async () => (await countSent()) > before);
  // Gives a second sending time to arrive. Without the pause, the count could be taken too early
  // to notice it.
  await pause();
  expect(await countSent()).toBe(before + 1);
});

// The rider sees the same button as after a plain refusal, but pressing it opens the system
// settings.
test('a rider who has blocked the permission is led to the settings', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('blocked');
  const openSettings = jest.spyOn(systemSettings, 'openSettings').mockResolvedValue();
  await open('cleo');
  await until(() => fireEvent.press(screen.getByText('Connect')));
  await until(() => expect(openSettings).toHaveBeenCalled());
});
