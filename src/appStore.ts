import {
  combineReducers,
  configureStore,
  type Reducer,
  type Store,
  Tuple,
  type UnknownAction,
} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { connectToServer } from '@/boot/connectToServer';
import { logger } from '@/core/logger';
import { contactsReducer } from '@/modules/Contacts/contactsSlice';
import { eventsReducer } from '@/modules/Events/eventsSlice';
import { newUsersReducer } from '@/modules/Feed/newUsersSlice';
import { notificationsReducer } from '@/modules/Notifications/notificationsSlice';
import { postsReducer } from '@/modules/Posts/postsSlice';
import { watchPostsSagas } from '@/modules/Posts/postsWorker';
import { watchRide } from '@/modules/Tracking/recording/rideWorker';
import { trackingReducer } from '@/modules/Tracking/trackingSlice';
import { authReducer } from '@/store/auth/authSlice';
import { watchAuthRequest } from '@/store/auth/sessionWorker';
import { bootReducer } from '@/store/bootSlice';
import { domain, feed, optimistic } from '@/store/domain';
import { draftsReducer } from '@/store/draftsSlice';
import { imageReducer } from '@/store/imagesSlice';
import { loadingReducer } from '@/store/loadingSlice';
import { myProfileReducer } from '@/store/myProfile/profileSlice';
import { watchProfileSaga } from '@/store/myProfile/profileWorker';
import { notificationBarReducer } from '@/store/notificationBar/notificationBarSlice';
import { persistedSlices } from '@/store/persistence/persistedSlices';
import { createPersistor, type Persistor } from '@/store/persistence/persistor';
import { restorable } from '@/store/persistence/restore';
import { actionTypeKeys } from '@/store/resetAction';
import { settingsReducer } from '@/store/settings/settingsSlice';
import { watchSettingsSaga } from '@/store/settings/settingsWorker';
import type { RootState } from '@/store/state';
import { editingProfileReducer } from '@/store/unused/profileActions';

const reducers = {
  domain,
  feed,
  images: imageReducer,
  optimistic,
  notificationBar: notificationBarReducer,
  editingProfile: editingProfileReducer,
  isLoading: loadingReducer,
  myProfile: myProfileReducer,
  posts: postsReducer,
  drafts: draftsReducer,
  auth: authReducer,
  boot: bootReducer,
  tracking: trackingReducer,
  events: eventsReducer,
  notifications: notificationsReducer,
  settings: settingsReducer,
  newUsers: newUsersReducer,
  contacts: contactsReducer,
} satisfies { readonly [Name in keyof RootState]: SliceReducer<RootState[Name]> };

/** Each reducer names the actions that it knows, and ignores all others. */
type SliceReducer<Slice> = (state: Slice | undefined, action: never) => Slice;

const allSlices = combineReducers(reducers) as Reducer<RootState, UnknownAction, Partial<RootState>>;

/** The slices that a logout leaves as they are: the message about it, and what is stored for each rider. */
const keptAtLogout: readonly (keyof RootState)[] = [
  'notificationBar',
  ...persistedSlices.filter(({ outlivesLogout }) => outlivesLogout).map(({ slice }) => slice),
];

const rootReducer: typeof allSlices = (state, action) =>
  action.type === actionTypeKeys.RESET
    ? allSlices(Object.fromEntries(keptAtLogout.map((name) => [name, state?.[name]])), action)
    : allSlices(state, action);

/** The application has one store. Tests create others to check what is restored after a restart. */
export function createBrumoStore(): { readonly store: Store<RootState>; readonly persistor: Persistor } {
  const workers = createSagaMiddleware({ onError: (error) => logger.error(error) });
  const store = configureStore({
    reducer: restorable(rootReducer),
    // The toolkit's own checks go through the whole state at each action: too much with thousands of records.
    middleware: () => new Tuple(workers),
    enhancers: (defaults) => defaults({ autoBatch: false }),
    devTools: false,
  });
  workers.setContext({ store });
  const persistor = createPersistor(store);
  workers.run(watchAuthRequest, {
    persistor,
    featureWorkers: [watchProfileSaga, watchPostsSagas, watchSettingsSaga, watchRide],
  });
  return { store, persistor };
}

export const { store, persistor } = createBrumoStore();
// Its workers start as soon as the stored session is restored: before there are screens, or without any.
connectToServer(store);
