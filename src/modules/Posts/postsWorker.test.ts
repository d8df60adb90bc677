/** @localServices */
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Post } from '@/model/records';
import { createBrumoStore } from '@/store';
import { actionCreators as auth } from '@/store/auth/authSlice';
import { actAs } from '../../../test/actAs';
import { localServices } from '../../../test/localServices';
import { until } from '../../../test/until';
import { actionCreators } from './postsSlice';

const { tables } = localServices.services;
const { store } = createBrumoStore();
const bar = () => store.getState().notificationBar;

test('an administrator takes down a post; anybody else is told that they may not', async () => {
  const [ada, bert] = [await actAs('ada'), await localServices.signUp('bert')];
  const data = { type: PostType.Post } as const;
  await bert.command(ActionTypes.SAVE_POST, { data }, 'post');
  store.dispatch(auth.loginSuccess(ada.session));
  const post: Post = { id: 'post', ownerId: bert.id, data };

  store.dispatch(actionCreators.adminDeletePost(post));
  await until(() => Boolean(bar().errorMessage));
  expect(store.getState().domain.posts).toEqual({});

  tables.profiles.update(ada.id, { isAdmin: true });
  store.dispatch(actionCreators.adminDeletePost(post));
  await until(() => Boolean(bar().successMessage));
  expect(store.getState().domain.posts).toEqual({ post: { isDeleted: true } });
  expect(tables.posts.get('post')?.isDeleted).toBe(true);
});
