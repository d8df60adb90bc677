/** @localServices */
import * as profiles from '@/api/profiles';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { ActionTypes, AgreementOptions } from '@/model/commands';
import { actionCreators as auth } from '@/store/auth/authSlice';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { holdNext } from '../../../test/holdNext';
import { localServices, stageFault } from '../../../test/localServices';
import { until } from '../../../test/until';
import { domainActionCreators } from '../domain';
import type { RootState } from '../state';
import { profileActionCreators as act } from './profileSlice';

const { tables } = localServices.services;
const { requestAProfile } = domainActionCreators.profile;
const { store } = createBrumoStore();
const ownProfile = () => store.getState().myProfile;
const bar = () => store.getState().notificationBar;
const profileOf = (id: string) => store.getState().domain.profiles[id];

let ada: Phone;
let bo: Phone;

beforeAll(async () => {
  jest.spyOn(logger, 'error').mockReturnValue();
  [ada, bo] = [await actAs('ada'), await localServices.signUp('bo')];
  await bo.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bo Bergmann' });
  store.dispatch(auth.loginSuccess(ada.session));
});

test('a slow response is stored, whichever riders are requested meanwhile', async () => {
  const requests = jest.spyOn(profiles, 'fetchProfile');
  const release = holdNext(requests, 'result');
  for (const { id } of [ada, ada, bo, ada]) store.dispatch(requestAProfile(id));
  await until(() => expect(profileOf(bo.id)).toMatchObject({ username: 'Bo Bergmann', initial: false }));
  release();
  await until(() => expect(profileOf(ada.id)).toMatchObject({ initial: false }));
  expect(requests.mock.calls).toEqual([[ada.id], [bo.id]]);
});

test.each([
  ['the rider', 'GET api/v2/profiles', () => act.requestMyProfile(), ({ myProfile }: RootState) => myProfile],
  [
    'another',
    'GET api/v2/profiles/:id',
    () => requestAProfile(bo.id),
    ({ domain }: RootState) => domain.profiles[bo.id],
  ],
])(
  'the error is stored for the screens that show %s, until the profile has loaded',
  async (_, request, requestProfile, read) => {
    const { store: fresh } = createBrumoStore();
    fresh.dispatch(auth.loginSuccess(ada.session));
    const profile = () => read(fresh.getState());
    await stageFault(request, { status: 500 });
    fresh.dispatch(requestProfile());
    await until(() => expect(profile()).toMatchObject({ fetchError: { response: { status: 500 } } }));
    await until(() => expect(profile()).toMatchObject({ initial: false, fetchError: undefined }));
    expect(fresh.getState().notificationBar.errorMessage).toBe('');
  },
);

test('a rider who has deleted their account is marked, without an error message', async () => {
  const gone = await localServices.signUp('gone');
  await gone.request('DELETE v1/accounts', gone.session.user);
  const shown = bar();
  store.dispatch(requestAProfile(gone.id));
  await until(() => expect(profileOf(gone.id)).toMatchObject({ isDeleted: true }));
  expect(bar()).toBe(shown);
});

test('a saved profile is on the server and in the store before its form closes', async () => {
  const goBack = jest.fn(() => expect(ownProfile().username).toBe('Ada Lind'));
  const profile = { _id: ada.id, username: 'Ada Lind', bio: 'Hi', location: {}, ridingStylesObj: [] };
  store.dispatch(act.saveProfile(profile, ownProfile(), { goBack }));
  expect(store.getState()).toMatchObject({ isLoading: true, editingProfile: { isLoading: true } });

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
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('following is sent to the server, and the rider sees a refusal', async () => {
  const follows = () => tables.follows.filter(({ source }) => source === ada.id).length;
  store.dispatch(act.requestFollow(bo.id));
  await until(() => expect(follows()).toBe(1));
  await stageFault('DELETE_SUBSCRIBER', { status: 500 });
  store.dispatch(act.requestUnfollow(bo.id));
  await until(() => expect(bar().errorMessage).toBe("Couldn't unfollow user right now"));

  store.dispatch(act.requestNetwork());
  await until(() => expect(ownProfile().network.mostInteracted).toMatchObject([{ sink: { _id: bo.id } }]));
  store.dispatch(act.requestUnfollow(bo.id));
  await until(() => expect(follows()).toBe(0));
});

test("the rider's choices reach the server, and a refused one is reset", async () => {
  const agreement = { agreement: AgreementOptions.EXPLICIT, version: 3, date: null };
  store.dispatch(act.hasViewedTutorial());
  store.dispatch(act.tosAgreementUpdate(agreement));
  store.dispatch(act.toggleMarketingOption(agreement));
  store.dispatch(act.saveFacebookId('42'));
  await until(() =>
    expect(tables.profiles.get(ada.id)).toMatchObject({
      viewedTutorial: true,
      TOSAgreements: agreement,
      marketingAgreements: agreement,
      facebookId: '42',
    }),
  );
  await until(() => expect(ownProfile().viewedTutorial).toBe(true));

  await stageFault('PUT api/v1/profiles/marketingOption', { status: 410 });
  store.dispatch(act.toggleMarketingOption(agreement));
  expect(ownProfile().marketingAgreements).toEqual(agreement);
  await until(() => expect(ownProfile().marketingAgreements).toEqual({}));
});
