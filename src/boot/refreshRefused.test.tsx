/** @localServices */
import { createAction } from '@/api/actions';
import { executionLag } from '@/api/pendingRequests';
import { onOutdated } from '@/api/reportFailedAction';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, EventStatus, GarageLocations, PostType, ReservationStatus } from '@/model/entities';
import type { Bike, Event, Post } from '@/model/records';
import { isOpen } from '@/modules/Events/isOpen';
import { actionCreators as auth } from '@/store/auth/authSlice';
import { domainActionCreators } from '@/store/domain';
import { actionCreators as events, getEvent } from '@/store/domain/events';
import { getPost } from '@/store/domain/posts';
import type { RootState } from '@/store/state';
import type { Phone } from '../../server/testServices';
import { actAs } from '../../test/actAs';
import { localServices } from '../../test/localServices';
import { allowLogged } from '../../test/logged';
import { until } from '../../test/until';
import { refreshRefused } from './refreshRefused';

const HOUR = 3_600_000;
const { store } = createBrumoStore();
let ada: Phone;
let bo: Phone;
beforeAll(async () => {
  [ada, bo] = [await actAs('ada'), await localServices.signUp('bo')];
  store.dispatch(auth.loginSuccess(ada.session));
  onOutdated((command) => void refreshRefused(store, command));
});

const {
  SAVE_POST,
  DELETE_POST,
  SAVE_LIKE,
  SAVE_COMMENT,
  CREATE_EVENT,
  CANCEL_EVENT,
  SEND_EVENT_INVITE,
  ADD_EVENT_RESERVATION,
  BLOCK,
  SAVE_SUBSCRIBER,
  GARAGE_PRODUCT_UPDATE,
} = ActionTypes;

/** What Ada's phone shows, what happens to it elsewhere, and what she then tries to do with it. */
interface Situation {
  readonly shown: () => Promise<unknown>;
  readonly elsewhere: () => Promise<unknown>;
  readonly command: () => readonly [ActionTypes, object];
  readonly isShown: (state: RootState) => unknown;
}

async function showPost(id: string) {
  await bo.command(SAVE_POST, { data: { type: PostType.Post, text: 'Fog' } }, id);
  const { body } = await ada.request<{ data: Post }>(`GET v2/posts/${id}`);
  store.dispatch(domainActionCreators.post.updatePost(body.data));
}

async function showEvent(id: string) {
  const times = { startDate: Date.now() + HOUR, endDate: Date.now() + 2 * HOUR };
  await bo.command(CREATE_EVENT, { title: 'Soup', ...times }, id);
  const { body } = await ada.request<{ data: Event }>(`GET v2/events/${id}`);
  store.dispatch(events.updateEvent(body.data));
}

const isEventOpen = (id: string) => (state: RootState) => isOpen(getEvent(state, id) as Event, Date.now());

const bike = (payload: Partial<Bike> | null) => ({
  clientId: 'boxer',
  productType: DomainObjects.Bike,
  location: GarageLocations.INVENTORY,
  turs: { owner: ada.id, whichParent: DomainObjects.Profile },
  payload,
});
const boxer: Bike = { clientId: 'boxer', year: '1994', make: 'Drossel', model: 'R 850' };

test.each<[string, Situation]>([
  [
    'a post that was deleted, when she likes it',
    {
      shown: () => showPost('liked'),
      elsewhere: () => bo.command(DELETE_POST, { id: 'liked' }),
      command: () => [SAVE_LIKE, { postId: 'liked' }],
      isShown: (state) => !getPost(state, 'liked').isDeleted,
    },
  ],
  [
    'a post that was deleted, when she comments on it',
    {
      shown: () => showPost('thread'),
      elsewhere: () => bo.command(DELETE_POST, { id: 'thread' }),
      command: () => [SAVE_COMMENT, { threadId: 'thread', threadType: 'post', text: 'Here too' }],
      isShown: (state) => !getPost(state, 'thread').isDeleted,
    },
  ],
  [
    'an event that was cancelled, when she invites somebody',
    {
      shown: () => showEvent('off'),
      elsewhere: () => bo.command(CANCEL_EVENT, { id: 'off' }),
      command: () => [SEND_EVENT_INVITE, { id: 'off', recipientId: bo.id }],
      isShown: (state) => getEvent(state, 'off').status !== EventStatus.CANCELLED,
    },
  ],
  [
    'a bike that she has deleted on another phone, when she saves it',
    {
      async shown() {
        await ada.command(GARAGE_PRODUCT_UPDATE, bike(boxer));
        const update = domainActionCreators.updateSingleEntity(`${ada.id}:${DomainObjects.Bike}`);
        store.dispatch(update(boxer.clientId, { ...boxer, createdAt: 1 }));
      },
      elsewhere: () => ada.command(GARAGE_PRODUCT_UPDATE, bike(null)),
      command: () => [GARAGE_PRODUCT_UPDATE, bike({ ...boxer, nickname: 'Gustav' })],
      isShown: ({ domain }) => !domain[`${ada.id}:${DomainObjects.Bike}`]?.boxer?.isDeleted,
    },
  ],
  [
    'an event of a rider who has blocked her, when she wants to come',
    {
      shown: () => showEvent('theirs'),
      elsewhere: () => bo.command(BLOCK, { source: bo.id, sink: ada.id }),
      command: () => [ADD_EVENT_RESERVATION, { id: 'theirs', status: ReservationStatus.ACCEPTED }],
      isShown: isEventOpen('theirs'),
    },
  ],
  [
    'a rider who has left, when she follows them',
    {
      async shown() {
        const { body } = await ada.request<object>(`GET v2/profiles/${bo.id}`);
        store.dispatch(domainActionCreators.profile.updateProfile({ ...body, _id: bo.id, initial: false }));
      },
      elsewhere: () => bo.request('DELETE v1/accounts', bo.session.user),
      command: () => [SAVE_SUBSCRIBER, { subscribee: bo.id }],
      isShown: ({ domain }) => !domain.profiles[bo.id]?.isDeleted,
    },
  ],
])('Ada no longer sees %s', async (_, { shown, elsewhere, command, isShown }) => {
  jest.replaceProperty(executionLag, 'ms', 0);
  allowLogged('404', '409', 'not_found', 'event_over', 'deleted');
  await shown();
  await elsewhere();
  expect(isShown(store.getState())).toBe(true);
  await expect(createAction(...command())).rejects.toThrow();
  await until(() => expect(isShown(store.getState())).toBe(false));
});
