import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { SagaIterator } from 'redux-saga';
import { all, call, delay, getContext, put, race, select, take } from 'redux-saga/effects';
import { isUnanswered } from '@/api/command';
import { outbox } from '@/api/outbox';
import { deleteAccount } from '@/api/session';
import { Analytics } from '@/core/analytics';
import { setCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Profile, RefreshedSession } from '@/model/records';
import { type AuthUser, authReadyAfterFirstScreen, getCurrentUser, signOut } from '@/platform/authentication';
import { profileActionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { Persistor } from '@/store/persistence/persistor';
import { RESTORE } from '@/store/persistence/restore';
import { actionTypeKeys, reset } from '@/store/resetAction';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import type { RootState } from '@/store/state';
import { AuthActionTypeKeys, belongsToSession, hasSession, actionCreators as session } from './authSlice';
import { wipeCredentials } from './credentials';
import { leaveServices } from './leaveServices';
import { renewSession } from './renewSession';
import { signInWithFirebase } from './signInWithFirebase';

export interface SessionWorkerNeeds {
  readonly persistor: Persistor;
  /** The workers of the features: started for the first rider, they run as long as the application. */
  readonly featureWorkers: readonly (() => SagaIterator)[];
}

type ActionOf<Name extends keyof typeof session> = ReturnType<(typeof session)[Name]>;
type SignIn = ActionOf<'loginSuccess' | 'autoLogin'>;

const { LOGIN_SUCCESS, AUTO_LOGIN_SUCCESS, REFRESH_TOKEN_REQUEST, LOGOUT, DELETE_MY_ACCOUNT } =
  AuthActionTypeKeys;
const SIGN_INS = [LOGIN_SUCCESS, AUTO_LOGIN_SUCCESS];

/**
 * Turns what happens to the session into work. At a sign-in the features' workers come first: they serve the actions by
 * which the new rider's settings are asked for.
 */
export function* watchAuthRequest({ persistor, featureWorkers }: SessionWorkerNeeds): SagaIterator {
  yield all([
    serve(DELETE_MY_ACCOUNT, deleteMyAccount),
    call(startWithFirstRider, featureWorkers),
    serve(SIGN_INS, (action: SignIn) => initProfile(action, persistor)),
    serve(LOGOUT, (action: ActionOf<'logout'>) => logout(action, persistor)),
    serve(REFRESH_TOKEN_REQUEST, refreshAccessToken),
  ]);
}

/** Handles one action at a time. One that comes meanwhile is not seen: a second logout, for instance. */
const serve = <Action>(
  types: AuthActionTypeKeys | AuthActionTypeKeys[],
  handle: (action: Action) => SagaIterator,
) =>
  call(function* (): SagaIterator {
    for (;;) yield* guarded(handle(yield take(types)));
  });

/** A failure must not end a worker that is needed as long as the application runs. */
function* guarded(work: SagaIterator): SagaIterator {
  try {
    // Called, so that the failures of what it forks end up here too.
    yield call(() => work);
  } catch (error) {
    logger.error(error);
  }
}

/** After a restart the rider's screens are there, and ask for things, before the session has been taken up. */
function* startWithFirstRider(workers: SessionWorkerNeeds['featureWorkers']): SagaIterator {
  const { type }: UnknownAction = yield take([RESTORE, ...SIGN_INS]);
  const { auth }: RootState = yield select();
  if (type === RESTORE && !hasSession(auth)) yield take(SIGN_INS);
  // Firebase, which tells it too, has not looked yet.
  else setCurrentUserId(auth.user.profile);
  yield all(workers.map((worker) => call(keepRunning, worker)));
}

/**
 * What a worker is still doing for a rider at their logout must not reach the next one, so it begins anew; as it does
 * after a failure, though not in a tight circle.
 */
function* keepRunning(worker: () => SagaIterator): SagaIterator {
  for (;;) {
    const { loggedOut } = yield race({
      ended: call(guarded, worker()),
      loggedOut: take(actionTypeKeys.RESET),
    });
    if (!loggedOut) yield delay(1_000);
  }
}

function* initProfile({ payload: { profile } }: SignIn, persistor: Persistor): SagaIterator {
  persistor.persist();
  void persistor.flush();
  yield put(myProfile.updateMyProfile(profile));
  yield put(settings.getSettings());
  yield put(myProfile.fetchAvailableRidingStyles());
}

function* logout({ payload }: ActionOf<'logout'>, persistor: Persistor): SagaIterator {
  const { auth, notificationBar: bar }: RootState = yield select();
  const isDeleted = payload.source === 'deleted' || (payload.source === 'refused' && auth.mayBeDeleted);
  if (isDeleted) yield* forgetAccount(auth.user.profile);
  // The next screen is already a visitor's.
  Analytics.forgetUser();
  // The rider's screens close first: what they send as they go must still speak for the rider.
  yield put(session.setIsAuthenticated(false));
  yield delay(0);
  if (bar.isImgUploading) yield put(notificationBar.clearImgUploading());
  persistor.pause();
  // Before Firebase tells the browser's other tabs: they look whether there still is a session.
  yield call(persistor.purge);
  yield call(leaveServices, { idp: auth.user.idp, hasLeftFirebase: payload.source === 'firebase' });
  yield put(reset());
  persistor.persist();
  if (isDeleted) {
    yield put(
      notificationBar.addSuccessMessage(I18n.t('client.moreTab.accountSettingsScreen.deleteAccountSuccess')),
    );
  } else if (payload.source === 'refused') {
    yield put(notificationBar.addError(I18n.t('client.errors.sessionEnded')));
  }
}

/** What a logout leaves on the device for the rider's return. */
function* forgetAccount(riderId: string): SagaIterator {
  // They are those of nobody now.
  wipeCredentials().catch((error) => logger.warn(error));
  outbox.forget(riderId);
  yield put(session.deleteAccountSuccess(riderId));
}

/** Long enough to read what is happening. */
const SHORTEST_DELETION_MS = 3_000;

function* deleteMyAccount({ payload: user }: ActionOf<'deleteAccount'>): SagaIterator {
  yield put(notificationBar.clearImgUploading());
  const { dispatch, getState }: Store<RootState> = yield getContext('store');
  const noteSending = () => dispatch(session.deleteAccountSent());
  try {
    yield all([call(deleteAccount, user, noteSending), delay(SHORTEST_DELETION_MS)]);
    // Another request may have found out before.
    if (getState().auth.user.profile === user.profile) yield put(session.logout('deleted'));
  } catch (error) {
    if (!isUnanswered(error)) yield put(session.deleteAccountRefused());
    logger.error(error);
    yield put(notificationBar.addError(error));
  }
}

function* refreshAccessToken({ payload }: ActionOf<'refreshToken'>): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  const answer: RefreshedSession | undefined = yield call(renewSession, store, payload.token);
  if (!answer) return;
  yield call(authReadyAfterFirstScreen);
  // Without Firebase the rider can go on. The next renewal tries again.
  if (answer.firebaseToken && !getCurrentUser()) yield* guarded(rejoinFirebase(answer));
  if (!answer.profile || !(yield* isStillWanted(answer))) return;
  const { initial }: Profile = yield select((state: RootState) => state.myProfile);
  if (payload.attemptLogin) yield put(session.autoLogin(answer.profile));
  // A restart brings back little of the profile: without the rest, an administrator would be like everybody else.
  else if (initial) yield put(myProfile.updateMyProfile({ ...answer.profile, initial: false }));
}

function* rejoinFirebase(answer: RefreshedSession): SagaIterator {
  if (!(yield* isStillWanted(answer))) return;
  const { uid }: AuthUser = yield call(signInWithFirebase, answer.firebaseToken ?? '');
  // The rider may have signed out while Firebase was signing them in.
  if (!(yield* isStillWanted(answer)) && getCurrentUser()?.uid === uid) yield call(signOut);
}

function* isStillWanted(answer: RefreshedSession): SagaIterator<boolean> {
  return belongsToSession(yield select((state: RootState) => state.auth), answer);
}
