/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import * as actionSheet from '@/platform/actionSheet';
import { signInWithCustomToken } from '@/platform/authentication';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { openScreens } from '../../../test/openScreens';
import { until } from '../../../test/until';
import { ClubInviteScreen } from './invite/ClubInviteScreen';
import { ClubManageMembersScreen } from './members/ClubManageMembersScreen';
import { ClubMemberListScreen } from './members/ClubMemberListScreen';

/**
 * One store serves all the tests, and `bar` reads its current state at each call.
 */
const { store } = createBrumoStore();
const bar = () => store.getState().notificationBar;
const clubId = 'dawn';
/** The club's owner. Of the others, one is a member and one has asked to join. */
let ada: Phone;
let bert: Phone;
let cleo: Phone;

// The tests share this club and change it, so their order matters: Bert joins here, becomes a
// moderator in the first test and must still belong to the club in the last one.
beforeAll(async () => {
  ada = await actAs('ada');
  [bert, cleo] = [await localServices.signUp('bert'), await localServices.signUp('cleo')];
  for (const [rider, username] of [
    [ada, 'Adele'],
    [bert, 'Bert'],
    [cleo, 'Cleo'],
  ] as const)
    await rider.command(ActionTypes.PROFILE_VIEW_UPDATE, { username });
  const form = { name: 'Dawn Patrol', isListPrivate: true, location: {} };
  await ada.command(ActionTypes.SAVE_CLUB, form, clubId);
  await bert.command(ActionTypes.JOIN_CLUB, { clubId });
});

const screens = {
  ClubMemberList: ClubMemberListScreen,
  ClubManageMembers: ClubManageMembersScreen,
  ClubInvite: ClubInviteScreen,
};

/**
 * Signs the rider in, waits for their role in the club to be readable, puts their profile in the
 * store and only then renders the screen. `params` are added to the `clubId` as a link would add
 * them.
 */
async function open(name: keyof typeof screens, me: Phone, params: object = {}) {
  await signInWithCustomToken(me.session.firebaseToken ?? '');
  // The server updates the database a little after it has responded.
  await until(() => realtimeDatabase.readOnce(databasePath('clubs', 'user-roles', clubId, me.id)));
  // `Me` does not match the pattern in `names`, so a name found there cannot come from this
  // profile.
  store.dispatch(profileActionCreators.updateMyProfile({ _id: me.id, username: 'Me' }));
  openScreens(screens, [{ name, params: { clubId, ...params } }], store);
}

const waitForText = (text: string) => until(() => screen.getByText(text));
/**
 * The anchors leave out longer texts that merely contain a name, such as button labels. The result
 * keeps the order on the screen, so the tests check that too.
 */
const names = () => screen.queryAllByText(/^(Adele|Bert|Cleo)$/).map(({ props }) => props.children);
const press = (name: RegExp | string) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));

test("who sees a private member list depends on the club and the rider's role, not on the link", async () => {
  // The parameters claim that the list is open, while the club was saved with `isListPrivate:
  // true`. Cleo is not a member yet and must see the notice all the same.
  await open('ClubMemberList', cleo, { club: { isListPrivate: false } });
  await waitForText('Only viewable by club members');
  expect(names()).toEqual([]);
  screen.unmount();

  await open('ClubMemberList', bert);
  await until(() => expect(names()).toEqual(['Adele', 'Bert']));
  screen.getByText('Owner');
  // The promotion is sent while Bert's list is open, so the new role has to appear without opening
  // the screen again.
  await act(() => ada.command(ActionTypes.PROMOTE_CLUB_MEMBER, { clubId, user: { userId: bert.id } }));
  await waitForText('Moderator');
  expect(names()).toEqual(['Adele', 'Bert']);
});

test('managers can unban a rider, and see an error when the server refuses', async () => {
  const showActionSheet = jest.spyOn(actionSheet, 'showActionSheet');
  // Reads the texts of the latest action sheet, so call it after the press that opens one.
  const options = () => showActionSheet.mock.lastCall?.[0].options.map(({ text }) => text);
  await cleo.command(ActionTypes.JOIN_CLUB, { clubId });
  await ada.command(ActionTypes.BAN_CLUB_MEMBER, { clubId, user: { userId: cleo.id } });
  // The fault hits one command: the first attempt to unban fails, and the same press succeeds
  // further down.
  await stageFault(ActionTypes.UNBAN_CLUB_MEMBER, { status: 500 });
  await open('ClubManageMembers', ada, { tabKey: '3' });

  await waitForText('Cleo');
  // Answers each action sheet with index 0, which is `Unban Member`, the only option here.
  showActionSheet.mockResolvedValue(0);
  await press(/Options.*Cleo/);
  await until(() => bar().errorMessage !== '');
  expect(options()).toEqual(['Unban Member']);
  // A refused command must not report success as well.
  expect(bar().successMessage).toBe('');
  await press(/Options.*Cleo/);
  await waitForText('No members have been banned');
  expect(bar().successMessage).toBe('Successfully unbanned member');

  fireEvent.press(screen.getByRole('tab', { name: 'Members' }));
  await until(() => expect(names()).toEqual(['Adele', 'Bert']));
  // Adele is the club's owner and also the rider who is signed in: her row offers no options.
  expect(screen.queryByRole('button', { name: /Options.*Adele/ })).toBeNull();
});

test('an invitation shows at once, and is undone when it fails', async () => {
  await ada.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: bert.id });
  await ada.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: cleo.id });
  // The delay keeps the refusal back long enough for the test to see the button as `Invited`
  // first.
  await stageFault(ActionTypes.INVITE_TO_CLUB, { status: 500, delayMs: 100 });
  await open('ClubInvite', ada);
  // Bert has been a member since `beforeAll`, so he cannot be invited again.
  await until(() => screen.getByRole('button', { name: 'Joined: Bert', disabled: true }));
  await until(() => screen.getByRole('button', { name: 'Invite: Cleo' }));

  await press('Invite: Cleo');
  // There is no `until` here on purpose: the label has to change with the press, before the server
  // answers.
  screen.getByRole('button', { name: 'Invited: Cleo', disabled: true });
  await until(() => screen.getByRole('button', { name: 'Invite: Cleo', disabled: false }));
  // The staged fault is used up, so this invitation lasts and Cleo appears under `Invited`.
  await press('Invite: Cleo');
  fireEvent.press(screen.getByRole('tab', { name: 'Invited' }));
  await waitForText('Cleo');
  screen.unmount();

  // An invitation alone does not let Cleo invite others.
  await open('ClubInvite', cleo);
  await waitForText("You don't have permission to manage members for this club");
});
