/** @localServices */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import type { RidingStyle, Skill } from '@/model/records';
import { searchService } from '@/shared/search/searchService';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { RidingSkillsScreen } from './RidingSkillsScreen';
import { RidingStylesScreen } from './RidingStylesScreen';

let store: ReturnType<typeof createBrumoStore>['store'];
let ada: string;

beforeEach(async () => {
  ada = (await actAs()).id;
  // Each test begins with an empty store.
  await AsyncStorage.clear();
  ({ store } = createBrumoStore());
  store.dispatch(actionCreators.updateMyProfile({ _id: ada, initial: false }));
});

function open(name: 'RidingStyles' | 'RidingSkills') {
  const { navigation } = openScreens(
    { Notifications: null, RidingStyles: RidingStylesScreen, RidingSkills: RidingSkillsScreen },
    [{ name: 'Notifications' }, { name }],
    store,
  );
  return () => navigation.getCurrentRoute()?.name === name;
}

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const chip = (name: string) => screen.getByRole('checkbox', { name });
const saved = async () => (await receivedCommands(ActionTypes.PROFILE_VIEW_UPDATE)).at(-1)?.data;

test('a style that is no longer offered is not saved, and a refused choice can be saved again', async () => {
  const trail: RidingStyle = { _id: 'trail', style: 'Trail' };
  const enduro: RidingStyle = { _id: 'enduro', style: 'Enduro' };
  store.dispatch(
    actionCreators.updateMyProfile({
      availableRidingStyles: [trail, { ...enduro, description: 'Timed stages across country' }],
      ridingStyles: [{ _id: 'sidecar', style: 'Sidecar' }, trail],
    }),
  );
  const isOpen = open('RidingStyles');
  expect(button('Save')).toBeDisabled();
  fireEvent.press(chip('Enduro'));
  await stageFault(ActionTypes.PROFILE_VIEW_UPDATE, { status: 500 });
  fireEvent.press(button('Save'));
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  fireEvent.press(button('Save'));
  await until(() => expect(isOpen()).toBe(false));
  expect(await saved()).toEqual({ ridingStyles: [trail, enduro] });
});

test('after a save, the page closes below the screen that the rider has opened meanwhile', async () => {
  const trail: RidingStyle = { _id: 'trail', style: 'Trail' };
  store.dispatch(actionCreators.updateMyProfile({ availableRidingStyles: [trail] }));
  const { navigation } = openScreens(
    { Settings: null, RidingStyles: RidingStylesScreen, Notifications: null },
    [{ name: 'Settings' }, { name: 'RidingStyles' }],
    store,
  );
  fireEvent.press(chip('Trail'));
  fireEvent.press(button('Save'));
  act(() => navigation.navigate('Notifications'));
  await until(() =>
    expect(navigation.getState()?.routes).toMatchObject([{ name: 'Settings' }, { name: 'Notifications' }]),
  );
});

test('riding styles that failed to load can be reloaded', async () => {
  await stageFault('GET api/v1/ridingstyles', { status: 500 });
  open('RidingStyles');
  await until(() => fireEvent.press(button(/Tap to reload/)));
  await until(() => chip('Enduro'));
});

const welder: Skill = { objectID: 'Welder', label: 'Welder', userGenerated: 0 };

test('saved skills stay when the search fails', async () => {
  allowLogged('Offline');
  store.dispatch(actionCreators.updateMyProfile({ ridingSkills: [welder] }));
  jest.spyOn(searchService, 'search').mockRejectedValueOnce(new Error('Offline'));
  const isOpen = open('RidingSkills');
  await until(() => expect(chip('Welder')).toBeChecked());
  await addSkill('Soup');
  await addSkill('soup ');
  fireEvent.press(button('Save'));
  await until(() => expect(isOpen()).toBe(false));
  expect(await saved()).toEqual({ ridingSkills: [welder, expect.objectContaining({ label: 'Soup' })] });
});

test('saved skills that the search does not list stay until the rider removes them', async () => {
  const soup: Skill = { objectID: 'soup', label: 'Soup', userGenerated: 1, createdBy: ada };
  const baker: Skill = { objectID: 'Baker', label: 'Baker', userGenerated: 0 };
  const driver: Skill = { objectID: 'Driver', label: 'Driver', userGenerated: 0 };
  store.dispatch(actionCreators.updateMyProfile({ ridingSkills: [soup, baker, driver] }));
  const isOpen = open('RidingSkills');
  await until(() => fireEvent.press(chip('Welder')));
  fireEvent.press(chip('Driver'));
  fireEvent.press(button('Save'));
  await until(() => expect(isOpen()).toBe(false));
  expect(await saved()).toEqual({ ridingSkills: [soup, baker, welder] });
});

test('riders can create five skills at most, and one that could not be sent is sent with the choice', async () => {
  const isOpen = open('RidingSkills');
  await until(() => chip('Welder'));

  await stageFault(ActionTypes.SKILL_CUSTOM_ADD, { status: 500 });
  for (const name of ['One', 'Two', 'Three', 'Four', 'Five']) await addSkill(name);
  screen.getByText('5/5');
  expect(button('add your own')).toBeDisabled();
  fireEvent.press(button('Delete: Two'));
  screen.getByText('4/5');
  expect(button('add your own')).toBeEnabled();

  fireEvent.press(button('Save'));
  await until(() => expect(isOpen()).toBe(false));
  const { ridingSkills } = (await saved()) as { ridingSkills: readonly Skill[] };
  expect(ridingSkills.map(({ label }) => label)).toEqual(['One', 'Three', 'Four', 'Five']);
  const own = await searchService.search<Skill>('skills', '', { filters: `createdBy:${ada}` });
  expect(own.hits.map(({ label }) => label).sort()).toEqual(['Five', 'Four', 'One', 'Three']);
  const [removal] = await receivedCommands(ActionTypes.SKILL_CUSTOM_REMOVE);
  expect(removal?.data).toMatchObject({ label: 'Two', userGenerated: true, createdBy: ada, removable: true });
});

test('a skill that the server refuses disappears, and the others can be saved', async () => {
  const isOpen = open('RidingSkills');
  await until(() => fireEvent.press(chip('Welder')));
  await stageFault(ActionTypes.SKILL_CUSTOM_ADD, { status: 422 });
  await addSkill('Soup');
  expect(screen.queryByText('Soup')).toBeNull();
  expect(store.getState().notificationBar.errorMessage).toBeTruthy();

  fireEvent.press(button('Save'));
  await until(() => expect(isOpen()).toBe(false));
  expect(await saved()).toEqual({ ridingSkills: [welder] });
});

async function addSkill(name: string) {
  fireEvent.press(button('add your own'));
  fireEvent.changeText(screen.getByDisplayValue(''), name);
  fireEvent.press(button('SAVE'));
  // The page is out of reach until the modal has closed.
  await until(() => button('add your own'));
}
