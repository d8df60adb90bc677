/** @localServices */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { http } from '@/api/http';
import { createBrumoStore } from '@/appStore';
import { configContext } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { domainActionCreators } from '@/store/domain';
import { actAs } from '../../../../test/actAs';
import { stageFault } from '../../../../test/localServices';
import { pause, until } from '../../../../test/until';
import { attachPostPoller } from './attachPostPoller';

const { store } = createBrumoStore();
const polls = { ...configService.unsafeConfig(), POST_POLL_FREQUENCY_MS: 20, POST_POLLS_LIMIT: 2 };
const wrapper = ({ children }: { children: ReactNode }) => (
  <configContext.Provider value={polls}>
    <Provider store={store}>{children}</Provider>
  </configContext.Provider>
);

test('a post is polled as often as the configuration allows, and only the given fields are updated', async () => {
  const ada = await actAs('ada');
  await ada.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'Hi' } }, 'post');
  const failures: unknown[] = [];
  await stageFault('GET api/v2/posts/:id', { status: 404 });
  store.dispatch(domainActionCreators.post.updatePost({ id: 'post', likeCount: 7 }));
  const get = jest.spyOn(http, 'get');
  const { rerender } = renderHook(
    ({ isEnabled }: { isEnabled: boolean }) =>
      attachPostPoller('post', isEnabled, ['ownerId'], (error) => failures.push(error)),
    { wrapper, initialProps: { isEnabled: true } },
  );
  await until(() => expect(get).toHaveBeenCalledTimes(2));
  rerender({ isEnabled: false });
  rerender({ isEnabled: true });
  await pause(100);
  expect(get).toHaveBeenCalledTimes(2);
  expect(failures).toHaveLength(1);
  expect(store.getState().domain.posts.post).toEqual({
    id: 'post',
    likeCount: 7,
    ownerId: expect.any(String),
  });
});
