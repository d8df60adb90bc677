/** @localServices */

import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Post } from '@/model/records';
import { actionCreators as auth } from '@/store/auth/authSlice';
import { actAs } from '../../../test/actAs';
import { localServices } from '../../../test/localServices';
import { until } from '../../../test/until';
import { actionCreators } from './postsSlice';

const { tables } = localServices.services;
const { store } = createBrumoStore();
const bar = () => store.getState().notificationBar;

test('an administrator removes posts, also two at once; anybody else gets an error', async () => {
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
  await until(() => expect(bar().successMessage).toBe('Removal action sent. Post will be removed.'));
  await until(() => expect(tables.posts.get('two')?.isDeleted).toBe(true));
});
