/** @localServices */
import { renderHook } from '@testing-library/react-native';
import { outbox } from '@/api/outbox';
import { createBrumoStore } from '@/appStore';
import { ActionTypes, EventCategory } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Event, Post } from '@/model/records';
import { cancellationOf, invitationTo, reservationOf } from '@/modules/Events/optimisticUpdates';
import { keyValueStore } from '@/platform/keyValueStore';
import { usePendingClubCommand } from '@/shared/clubs/pendingClubCommands';
import { actionCreators as events } from '@/store/domain/events';
import { getPost, actionCreators as posts } from '@/store/domain/posts';
import { profileActionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { getIsFollowing } from '@/store/myProfile/selectors';
import type { RootState } from '@/store/state';
import { actAs } from '../../test/actAs';
import { localServices, stageFault } from '../../test/localServices';
import { until } from '../../test/until';
import { resumeOptimisticUpdates } from './resumeOptimisticUpdates';

/**
 * Leaves nine commands in the stored outbox, as an earlier run might have, and resumes them
 * against the local server. The test then compares two moments: while the commands wait, the store
 * must show what the rider chose even after older server data arrives, and once the server has
 * refused them, it must show the values from before.
 */
const {
  ADD_EVENT_RESERVATION,
  CANCEL_EVENT,
  SEND_EVENT_INVITE,
  JOIN_CLUB,
  SAVE_LIKE,
  SAVE_SUBSCRIBER,
  DELETE_POST,
  DELETE_COMMENT,
  SAVE_SETTINGS,
} = ActionTypes;

test('what waits since an earlier run shows as chosen, whatever the server still says, and goes back when refused', async () => {
  const ada = await actAs('ada');
  const bo = await localServices.signUp('bo');
  const { store } = createBrumoStore();
  const times = { startDate: Date.now() + 3_600_000, endDate: Date.now() + 7_200_000 };
  await ada.command(ActionTypes.CREATE_EVENT, { title: 'Soup', ...times }, 'soup');
  await bo.command(ActionTypes.CREATE_EVENT, { title: 'Stew', ...times }, 'stew');

  for (const id of ['liked', 'deleted'])
    await bo.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post } }, id);

  type Read = (state: RootState) => unknown;
  // `chosen` is expected while the command waits and `before` after its refusal. The like, for
  // example, reads 1 and then 0 again.
  const choices: readonly (readonly [ActionTypes, object, Read, chosen: unknown, before: unknown])[] = [
    [ADD_EVENT_RESERVATION, { id: 'stew', status: 'accepted' }, reservationOf('stew').read, 'accepted', null],
    [CANCEL_EVENT, { id: 'soup' }, cancellationOf('soup').read, true, false],
    [SEND_EVENT_INVITE, { id: 'soup', recipientId: bo.id }, invitationTo('soup', bo.id).read, true, false],
    [SAVE_LIKE, { postId: 'liked' }, (state) => getPost(state, 'liked').likeCount, 1, 0],
    [SAVE_SETTINGS, { isMetric: true }, ({ settings }) => settings.isMetric, true, false],
    [DELETE_POST, { id: 'deleted' }, (state) => getPost(state, 'deleted').isDeleted, true, false],
    [DELETE_COMMENT, { id: 'said' }, ({ domain }) => domain.comments?.said?.isDeleted, true, false],
    [
      SAVE_SUBSCRIBER,
      { subscribee: bo.id },
      (state) => getIsFollowing(state, { profileId: bo.id }),
      true,
      false,
    ],
  ];
  // Joining a club is kept out of `choices` because its pending state is read with a hook and not
  // from the store. It makes nine commands from eight choices.
  const left = [
    ...choices.map(([type, data]) => ({ type, data })),
    { type: JOIN_CLUB, data: { clubId: 'club', user: { userId: ada.id } } },
  ];
  // The type doubles as the id, so no type may occur twice in `left`.
  const entries = left.map((action) => ({
    rider: ada.id,
    command: {
      id: action.type,
      action: { ...action, eventCategory: EventCategory.INTERACTION, createdAt: 1, userId: ada.id },
    },
  }));
  await keyValueStore.set('outbox', JSON.stringify(entries));
  for (const { type } of left) {
    // The faults of a type apply in this order. The lost first request keeps the command pending
    // during the first expectations, and the 400 then refuses the next attempt.
    await stageFault(type, { drop: 'request' });
    await stageFault(type, { status: 400 });
  }

  const refusals: unknown[] = [];
  outbox.resume();
  // This resolves without waiting for the commands themselves, whose refusals reach the callback
  // later.
  await resumeOptimisticUpdates(store, (error) => refusals.push(error));
  const shown = () => choices.map(([, , read]) => read(store.getState()));
  const { result: joining } = renderHook(() => usePendingClubCommand('club', ada.id));
  // These responses don't contain the pending commands yet: the server still has Soup as not
  // cancelled. Storing them after the resumption shows that they don't overwrite what the rider
  // chose.
  for (const id of ['soup', 'stew']) {
    const { body } = await ada.request<{ data: Event }>(`GET v2/events/${id}`);
    store.dispatch(events.updateEvent(body.data));
  }
  for (const id of ['liked', 'deleted']) {
    const { body } = await ada.request<{ data: Post }>(`GET v2/posts/${id}`);
    store.dispatch(posts.updatePost(body.data));
  }
  // The same for following: an empty list would mean that Ada doesn't follow Bo.
  store.dispatch(myProfile.updateMyProfile({ following: [] }));
  expect(shown()).toEqual(choices.map(([, , , chosen]) => chosen));
  expect(joining.current).toBe(JOIN_CLUB);

  // Each command is refused separately, so all nine refusals must be in before the old values can
  // be expected.
  await until(() => expect(refusals).toHaveLength(left.length));
  expect(shown()).toEqual(choices.map(([, , , , before]) => before));
  expect(joining.current).toBeUndefined();
});
