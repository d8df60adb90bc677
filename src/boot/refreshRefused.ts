import type { Store } from '@reduxjs/toolkit';
import type { ApiAction } from '@/api/command';
import { getSessionRiderId } from '@/api/sessionConnection';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, PostType } from '@/model/entities';
import type { ClubUser, Mod, ProductType, ProductUpdate } from '@/model/records';
import { refreshEvent } from '@/modules/Events/requestEvent';
import { refreshProduct } from '@/modules/Garage/data/refreshProduct';
import { refreshPost } from '@/modules/Posts/requestPost';
import { blocksReload } from '@/shared/profile/blocked/blocksReload';
import { entriesOf } from '@/store/domain/entityMap';
import { actionCreators as profiles } from '@/store/domain/profiles';
import type { RootState } from '@/store/state';

/** Fetches again what a command with this data was about. */
type Refresh<Data = never> = (store: Store<RootState>, data: Data) => unknown;
type Ids<Name extends string> = Readonly<Record<Name, string>>;

const post =
  <Name extends string>(field: Name): Refresh<Ids<Name>> =>
  (store, data) =>
    refreshPost(store, data[field]);

const event: Refresh<Ids<'id'>> = (store, { id }) => refreshEvent(store, id);

const thread: Refresh<Ids<'threadId' | 'threadType'>> = (store, { threadId, threadType }) =>
  threadType === 'event' ? refreshEvent(store, threadId) : refreshPost(store, threadId);

/** The server refuses what a rider sends to somebody who has blocked them as if that rider were gone. */
function refreshRider({ getState, dispatch }: Store<RootState>, id: string): void {
  blocksReload.notify();
  if (getState().domain.profiles[id]?.initial === false) dispatch(profiles.requestAProfile(id));
}

const rider =
  <Name extends string>(field: Name): Refresh<Ids<Name>> =>
  (store, data) =>
    refreshRider(store, data[field]);

/** The id of a ride is not that of the post which shows it. */
const ride: Refresh<Ids<'id'>> = (store, { id }) =>
  Promise.all(
    entriesOf(store.getState().domain.posts)
      .filter(([, { data }]) => data?.type === PostType.Activity && data.activityId === id)
      .map(([postId]) => refreshPost(store, postId)),
  );

/** A modification is also refused when its bike is gone. */
const product: Refresh<ProductUpdate> = (store, { clientId, productType, location, turs, payload }) => {
  const section = { profileId: turs.owner, productType, location };
  if (turs.whichParent !== DomainObjects.Bike) return refreshProduct(store, section, clientId);
  const { modType } = payload as Mod;
  return Promise.all([
    refreshProduct(store, { ...section, parentId: turs.parent, modType }, clientId),
    refreshProduct(store, { ...section, productType: DomainObjects.Bike }, turs.parent),
  ]);
};

/**
 * How to fetch again what each command is about. Missing are those about clubs and chats, to whose changes the
 * application subscribes, and those that the server refuses only for what the rider has typed, such as a name.
 */
const refreshes: Readonly<Partial<Record<ActionTypes, Refresh>>> = {
  [ActionTypes.SAVE_LIKE]: post('postId'),
  [ActionTypes.DELETE_LIKE]: post('postId'),
  [ActionTypes.SAVE_FAVORITE]: post('postId'),
  [ActionTypes.UPDATE_POST]: post('id'),
  [ActionTypes.CLEAR_POST_MEDIA]: post('id'),
  [ActionTypes.DELETE_POST]: post('id'),
  [ActionTypes.ADMIN_DELETE_POST]: post('id'),
  [ActionTypes.PIN_POST]: post('id'),
  [ActionTypes.UNPIN_POST]: post('id'),
  [ActionTypes.DELETE_ACTIVITY]: post('id'),
  [ActionTypes.PUBLISH_POST_TO_FEED]: post('id'),
  [ActionTypes.UPDATE_ACTIVITY]: ride,
  [ActionTypes.SAVE_COMMENT]: thread,
  [ActionTypes.DELETE_COMMENT]: thread,

  [ActionTypes.UPDATE_EVENT]: event,
  [ActionTypes.CANCEL_EVENT]: event,
  [ActionTypes.ADD_EVENT_RESERVATION]: event,
  [ActionTypes.SEND_EVENT_INVITE]: (store, data: Ids<'id' | 'recipientId'>) => {
    refreshRider(store, data.recipientId);
    return event(store, data);
  },

  [ActionTypes.SAVE_SUBSCRIBER]: rider('subscribee'),
  [ActionTypes.DELETE_SUBSCRIBER]: rider('subscribee'),
  [ActionTypes.BLOCK]: rider('sink'),
  [ActionTypes.UNBLOCK]: rider('sink'),
  [ActionTypes.SEND_MESSAGE]: rider('receiverId'),
  [ActionTypes.SAVE_WELCOME_EVENT]: rider('sink'),
  [ActionTypes.INVITE_TO_CLUB]: (store, { user }: { readonly user: ClubUser }) =>
    refreshRider(store, user.userId),

  [ActionTypes.GARAGE_PRODUCT_UPDATE]: product,
  [ActionTypes.GALLERY_FEATURE_MEDIA]: (
    store,
    { documentType, documentId }: { documentType: ProductType; documentId: string },
  ) => refreshProduct(store, { profileId: getSessionRiderId(), productType: documentType }, documentId),
};

/** Fetches what a refused command was about, so that screens don't go on showing what is gone or has ended. */
export async function refreshRefused(store: Store<RootState>, { type, data }: ApiAction): Promise<void> {
  try {
    await refreshes[type]?.(store, data as never);
  } catch (error) {
    // The rider has seen the refusal, and what is gone has disappeared.
    logger.info(error);
  }
}
