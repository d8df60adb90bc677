/** @localServices */
import { createBrumoStore } from '@/appStore';
import { ActionTypes, AgreementOptions } from '@/model/commands';
import { actionCreators as auth } from '@/store/auth/authSlice';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { until } from '../../../test/until';
import { profileActionCreators as act } from '../myProfile/profileSlice';

const { tables } = localServices.services;
/**
 * All tests share this store and these services, so what one test changes is still there in the
 * next.
 */
const { store } = createBrumoStore();
const ownProfile = () => store.getState().myProfile;
const bar = () => store.getState().notificationBar;

let ada: Phone;
let bo: Phone;

// `actAs` makes Ada the sender of the application's requests. Bo is only signed up, and his
// command goes out from his own phone.
beforeAll(async () => {
  [ada, bo] = [await actAs('ada'), await localServices.signUp('bo')];
  await bo.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bo Bergmann' });
  store.dispatch(auth.loginSuccess(ada.session));
});

test('a saved profile is on the server and in the store before its form closes', async () => {
  // The check runs at the moment the form closes, so it fails if `goBack` is called before the
  // saved name is in the store.
  const goBack = jest.fn(() => expect(ownProfile().username).toBe('Ada Lind'));
  const profile = { _id: ada.id, username: 'Ada Lind', bio: 'Hi', location: {}, ridingStylesObj: [] };
  store.dispatch(act.saveProfile(profile, ownProfile(), { goBack }));
  // Both flags are set during the dispatch itself, before any answer can arrive.
  expect(store.getState()).toMatchObject({ isLoading: true, editingProfile: { isLoading: true } });

  // Saving leaves `initial` as it is. Waiting for it covers the reload that the worker asks for
  // after the save.
  await until(() => expect(ownProfile().initial).toBe(false));
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(tables.profiles.get(ada.id)).toMatchObject({ username: 'Ada Lind', bio: 'Hi' });
  expect(store.getState()).toMatchObject({
    isLoading: false,
    editingProfile: { isLoading: false },
    notificationBar: { successMessage: 'Profile saved 👍' },
  });

  await stageFault(ActionTypes.PROFILE_VIEW_UPDATE, { status: 410 });
  store.dispatch(act.saveProfile(profile, ownProfile(), { goBack }));
  await until(() => expect(bar().errorMessage).toBe("Sorry, your changes couldn't be saved."));
  expect(store.getState()).toMatchObject({ isLoading: false, editingProfile: { isLoading: false } });
  // Still the one call of the first save: a refused save leaves the form open.
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('following is sent to the server, and the rider sees a refusal', async () => {
  const follows = () => tables.follows.filter(({ source }) => source === ada.id).length;
  store.dispatch(act.requestFollow(bo.id));
  await until(() => expect(follows()).toBe(1));
  // The fault hits one request only, so the second attempt below gets through. That attempt also
  // shows that the watcher has survived the failure.
  await stageFault('DELETE_SUBSCRIBER', { status: 500 });
  store.dispatch(act.requestUnfollow(bo.id));
  await until(() => expect(bar().errorMessage).toBe("Couldn't unfollow user right now"));

  store.dispatch(act.requestUnfollow(bo.id));
  await until(() => expect(follows()).toBe(0));
});

test("the rider's choices reach the server, and a refused one is reset", async () => {
  const agreement = { agreement: AgreementOptions.EXPLICIT, version: 3, date: null };
  // The three requests have different action types and thus separate watchers, so none cancels
  // another.
  store.dispatch(act.tosAgreementUpdate(agreement));
  store.dispatch(act.toggleMarketingOption(agreement));
  store.dispatch(act.saveFacebookId('42'));
  await until(() =>
    expect(tables.profiles.get(ada.id)).toMatchObject({
      TOSAgreements: agreement,
      marketingAgreements: agreement,
      facebookId: '42',
    }),
  );

  await stageFault('PUT api/v1/profiles/marketingOption', { status: 410 });
  store.dispatch(act.toggleMarketingOption(agreement));
  // The choice shows before the server has answered. The refusal then empties it instead of
  // bringing back the former value, which was the same agreement here and would hide the reset.
  expect(ownProfile().marketingAgreements).toEqual(agreement);
  await until(() => expect(ownProfile().marketingAgreements).toEqual({}));
});
