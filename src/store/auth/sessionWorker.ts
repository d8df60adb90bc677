import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { SagaIterator } from 'redux-saga';
import { all, call, delay, getContext, put, race, select, take } from 'redux-saga/effects';
import { isOutcomeUnknown } from '@/api/command';
import { outbox } from '@/api/outbox';
import { deleteAccount } from '@/api/session';
import { Analytics } from '@/core/analytics';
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
import { refreshSession } from './refreshSession';
import { signInWithFirebase } from './signInWithFirebase';
import { signOutOfServices } from './signOutOfServices';

interface SessionWorkerOptions {
  readonly persistor: Persistor;
  /** The features' workers. They start with the first session and run as long as the application. */
  readonly featureWorkers: readonly (() => SagaIterator)[];
}

type ActionOf<Name extends keyof typeof session> = ReturnType<(typeof session)[Name]>;
type SignIn = ActionOf<'loginSuccess' | 'autoLogin'>;

const { LOGIN_SUCCESS, AUTO_LOGIN_SUCCESS, REFRESH_TOKEN_REQUEST, LOGOUT, DELETE_MY_ACCOUNT } =
  AuthActionTypeKeys;
const SIGN_INS = [LOGIN_SUCCESS, AUTO_LOGIN_SUCCESS];

/**
 * Handles the actions of the session. At a sign-in the features' workers have to start first: they handle the actions
 * that request the new rider's settings.
 */
export function* watchAuthRequest({ persistor, featureWorkers }: SessionWorkerOptions): SagaIterator {
  yield all([
    handleOneAtATime(DELETE_MY_ACCOUNT, deleteMyAccount),
    call(authenticatedTask, featureWorkers),
    handleOneAtATime(SIGN_INS, (action: SignIn) => initProfile(action, persistor)),
    handleOneAtATime(LOGOUT, (action: ActionOf<'logout'>) => logout(action, persistor)),
    handleOneAtATime(REFRESH_TOKEN_REQUEST, refreshAccessToken),
  ]);
}

/** Handles one action at a time, and ignores those that arrive meanwhile, such as a second logout. */
const handleOneAtATime = <Action>(
  types: AuthActionTypeKeys | AuthActionTypeKeys[],
  handle: (action: Action) => SagaIterator,
) =>
  call(function* (): SagaIterator {
    for (;;) yield* logFailures(handle(yield take(types)));
  });

/** A failure must not end a worker that is needed as long as the application runs. */
function* logFailures(work: SagaIterator): SagaIterator {
  try {
    // With `call`, the errors of forked sagas are caught here, too.
    yield call(() => work);
  } catch (error) {
    logger.error(error);
  }
}

/**
 * After a restart the rider's screens already request data before the stored session has been refreshed. So the workers
 * start as soon as the session is restored.
 */
function* authenticatedTask(workers: SessionWorkerOptions['featureWorkers']): SagaIterator {
  const { type }: UnknownAction = yield take([RESTORE, ...SIGN_INS]);
  const { auth }: RootState = yield select();
  if (type === RESTORE && !hasSession(auth)) yield take(SIGN_INS);
  yield all(workers.map((worker) => call(keepRunning, worker)));
}

/**
 * Restarts the worker at each logout, so that its work for one rider never reaches the next one. After a failure it
 * restarts with a delay.
 */
function* keepRunning(worker: () => SagaIterator): SagaIterator {
  for (;;) {
    const { loggedOut } = yield race({
      ended: call(logFailures, worker()),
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
  // Nobody seems to be signed in, but that may be because the session could not be read. The next start tries again.
  if (!hasSession(auth) && !persistor.isComplete()) return;
  const isDeleted = payload.source === 'deleted' || (payload.source === 'refused' && auth.mayBeDeleted);
  // The sign-in screen comes next: its events are not this rider's.
  Analytics.forgetUser();
  // The rider's screens close first: what they send while closing still needs the session.
  yield put(session.setIsAuthenticated(false));
  yield delay(0);
  if (isDeleted) yield* deleteAccountData(auth.user.profile);
  if (bar.isImgUploading) yield put(notificationBar.clearImgUploading());
  // Writes what the rider finds again at the next sign-in.
  yield call(persistor.flush);
  persistor.pause();
  // Has to happen before the Firebase sign-out, which makes the browser's other tabs check for a stored session.
  yield call(persistor.purge);
  yield call(signOutOfServices, { idp: auth.user.idp, isSignedOutOfFirebase: payload.source === 'firebase' });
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

/** Deletes what the device keeps after a logout for the rider's next sign-in. */
function* deleteAccountData(riderId: string): SagaIterator {
  wipeCredentials().catch(logger.warn);
  outbox.removeForRider(riderId);
  yield put(session.deleteAccountSuccess(riderId));
}

/** The screen shows what is happening for at least this long. */
const MIN_DELETION_MS = 3_000;

function* deleteMyAccount({ payload: user }: ActionOf<'deleteAccount'>): SagaIterator {
  yield put(notificationBar.clearImgUploading());
  const store: Store<RootState> = yield getContext('store');
  const { dispatch, getState } = store;
  const onSend = () => dispatch(session.deleteAccountSent());
  try {
    // A session that has ended elsewhere ends here, and not during the deletion: it would look like a deleted account.
    yield call(refreshSession, store, getState().auth.refreshToken ?? '');
    yield all([call(deleteAccount, user, onSend), delay(MIN_DELETION_MS)]);
    // Another request may have noticed the deletion, and ended the session, already.
    if (getState().auth.user.profile === user.profile) yield put(session.logout('deleted'));
  } catch (error) {
    if (!isOutcomeUnknown(error)) yield put(session.deleteAccountRefused());
    logger.error(error);
    yield put(notificationBar.addError(error));
  }
}

function* refreshAccessToken({ payload }: ActionOf<'refreshToken'>): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  const refreshed: RefreshedSession | undefined = yield call(refreshSession, store, payload.token);
  if (!refreshed) return;
  yield call(authReadyAfterFirstScreen);
  // The rider can continue without Firebase. The next refresh tries again.
  if (refreshed.firebaseToken && !getCurrentUser()) yield* logFailures(refreshFirebaseSession(refreshed));
  if (!refreshed.accessToken || !refreshed.profile || !(yield* isCurrent(refreshed))) return;
  const { initial }: Profile = yield select((state: RootState) => state.myProfile);
  if (payload.attemptLogin) yield put(session.autoLogin(refreshed.profile));
  // A restart restores only a few fields of the profile. Without the others, an administrator would have no rights.
  else if (initial) yield put(myProfile.updateMyProfile({ ...refreshed.profile, initial: false }));
}

function* refreshFirebaseSession(refreshed: RefreshedSession): SagaIterator {
  if (!(yield* isCurrent(refreshed))) return;
  const { uid }: AuthUser = yield call(signInWithFirebase, refreshed.firebaseToken ?? '');
  // The rider may have signed out while Firebase was signing them in.
  if (!(yield* isCurrent(refreshed)) && getCurrentUser()?.uid === uid) yield call(signOut);
}

function* isCurrent(refreshed: RefreshedSession): SagaIterator<boolean> {
  return belongsToSession(yield select((state: RootState) => state.auth), refreshed);
}
