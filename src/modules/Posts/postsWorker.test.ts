/** @localServices */
import { outboxEntries } from '@/api/outboxEntries';
import { ActionTypes, EventCategory } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Post } from '@/model/records';
import { createBrumoStore } from '@/store';
import { actionCreators as auth } from '@/store/auth/authSlice';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { actAs } from '../../../test/actAs';
import { localServices } from '../../../test/localServices';
import { until } from '../../../test/until';
import { isViewable } from './fetchers';
import { actionCreators } from './postsSlice';
import { keepRemoved } from './removal';

const { tables } = localServices.services;
const { store } = createBrumoStore();
const bar = () => store.getState().notificationBar;

test('an administrator takes down posts, also two at once; anybody else is told that they may not', async () => {
  const [ada, bert] = [await actAs('ada'), await localServices.signUp('bert')];
  const data = { type: PostType.Post } as const;
  const [one, two] = ['one', 'two'].map((id): Post => ({ id, ownerId: bert.id, data })) as [Post, Post];
  for (const { id } of [one, two]) await bert.command(ActionTypes.SAVE_POST, { data }, id);
  store.dispatch(auth.loginSuccess(ada.session));

  store.dispatch(actionCreators.adminDeletePost(one));
  await until(() => Boolean(bar().errorMessage));
  expect(store.getState().domain.posts).toMatchObject({ one: { isDeleted: false } });

  tables.profiles.update(ada.id, { isAdmin: true });
  for (const post of [one, two]) store.dispatch(actionCreators.adminDeletePost(post));
  const removed = { isDeleted: true };
  await until(() => expect(store.getState().domain.posts).toMatchObject({ one: removed, two: removed }));
  expect(bar().successMessage).toBe('Removal action sent. Post will be removed.');
  await until(() => expect(tables.posts.get('two')?.isDeleted).toBe(true));
});

test('what was taken down without a connection is in no list after a restart, though the server still has it', async () => {
  const rider = (await actAs('cem')).id;
  const action = { type: ActionTypes.DELETE_POST, data: { id: 'old' }, createdAt: 1, userId: rider };
  const command = { id: 'left', action: { ...action, eventCategory: EventCategory.OPERATION } };
  outboxEntries.change([{ rider, command }]);
  await keepRemoved(store);
  const post = { id: 'old', ownerId: rider, data: { type: PostType.Post } } as const;
  store.dispatch(domainActionCreators.post.updatePosts({ old: post }, 'feed'));
  expect(isViewable(rider, getPost(store.getState(), 'old'))).toBe(false);
});
