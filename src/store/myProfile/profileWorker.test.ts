/** @localServices */
import { createAction } from '@/api/actions';
import { outbox } from '@/api/outbox';
import * as pendingRequests from '@/api/pendingRequests';
import * as profiles from '@/api/profiles';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { actionCreators as auth } from '@/store/auth/authSlice';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { holdNext } from '../../../test/holdNext';
import { localServices, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { until } from '../../../test/until';
import { domainActionCreators } from '../domain';
import type { RootState } from '../state';
import { profileActionCreators as act } from './profileSlice';
import { readCounts } from './readCounts';

/**
 * Runs the profile sagas and `readCounts` in a real store against the local services, with ada
 * signed in and bo as the other rider. The tests dispatch a request, wait until the state shows
 * its result, and compare it with the server's data or the calls that were made. They share one
 * store, so what one test has loaded is still there in the next. The test of errors needs profiles
 * that have not loaded yet, so it creates its own stores.
 */
const { tables } = localServices.services;
const { requestAProfile } = domainActionCreators.profile;
const { store } = createBrumoStore();
const ownProfile = () => store.getState().myProfile;
const bar = () => store.getState().notificationBar;
const profileOf = (id: string) => store.getState().domain.profiles[id];

let ada: Phone;
let bo: Phone;

beforeAll(async () => {
  [ada, bo] = [await actAs('ada'), await localServices.signUp('bo')];
  await bo.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bo Bergmann' });
  store.dispatch(auth.loginSuccess(ada.session));
});

test('a slow response is stored, whichever riders are requested meanwhile', async () => {
  const requests = jest.spyOn(profiles, 'fetchProfile');
  const release = holdNext(requests, 'result');
  // While ada's first request is held, her id stays in the pending set of `ignoreDuplicates`, so
  // her other two requests end at once. bo's id is not in it and is fetched alongside: four
  // requests, two calls.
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
    // `retryWithFetchError` stores the failure before the next try starts, so this state can be
    // seen although the request succeeds in the end.
    await until(() => expect(profile()).toMatchObject({ fetchError: { response: { status: 500 } } }));
    await until(() => expect(profile()).toMatchObject({ initial: false, fetchError: undefined }));
    // The bar would get an error about the own profile only after the tries had been given up, and
    // `fetchRider` does not write to it.
    expect(fresh.getState().notificationBar.errorMessage).toBe('');
  },
);

test('a rider who has deleted their account is marked, and their posts disappear, without an error message', async () => {
  // `fetchRider` logs the error before it finds out that the account is gone.
  allowLogged('profile_deleted');
  const gone = await localServices.signUp('gone');
  const data = { type: PostType.Post, text: 'Leaving soon' } as const;
  store.dispatch(domainActionCreators.post.updatePost({ id: 'last', ownerId: gone.id, data }));
  await gone.request('DELETE v1/accounts', gone.session.user);
  const shown = bar();
  store.dispatch(requestAProfile(gone.id));
  await until(() => expect(profileOf(gone.id)).toMatchObject({ isDeleted: true }));
  expect(store.getState().domain.posts).not.toHaveProperty('last');
  // Compared by identity, since `withText` makes a new object even when the text is the same.
  expect(bar()).toBe(shown);
});

test('the riders of the own network are fetched', async () => {
  await ada.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: bo.id });
  store.dispatch(act.requestNetwork());
  await until(() => expect(ownProfile().network.mostInteracted).toMatchObject([{ sink: { _id: bo.id } }]));
});

test('the own counts follow a block at once, and again when a slow server has executed it, too', async () => {
  const execute = holdNext(jest.spyOn(pendingRequests, 'commandsExecuted').mockResolvedValue());
  const stop = outbox.onAccepted((command) => void readCounts(store, command));
  await bo.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: ada.id });
  // Following is not among the commands in `COUNTED`, so the new count has to be requested here.
  store.dispatch(act.requestMyProfile());
  await until(() => ownProfile().followersCount === 1);
  await createAction(ActionTypes.BLOCK, { source: ada.id, sink: bo.id });
  await until(() => ownProfile().followersCount === 0);
  // The first read has already brought 0. Putting back 1 makes sure that the next 0 comes from the
  // second read, which waits for `commandsExecuted`.
  store.dispatch(act.updateMyProfile({ followersCount: 1 }));
  execute();
  await until(() => ownProfile().followersCount === 0);
  stop();
});

test('the server knows that the rider has seen the tutorial', async () => {
  store.dispatch(act.hasViewedTutorial());
  await until(() => expect(ownProfile().viewedTutorial).toBe(true));
  // The saga sets the flag only after the server has answered, so the table needs no waiting.
  expect(tables.profiles.get(ada.id)).toMatchObject({ viewedTutorial: true });
});
