import { createBrumoStore } from '@/appStore';
import { PostType } from '@/model/entities';
import { cleanRecord } from './cleanRecord';
import { domainActionCreators } from './domain';

test('removes nulls and pictures without a key', () => {
  const gallery = (...media: object[]) => ({ media, version: 2 });
  const record = {
    skills: null,
    choice: null,
    text: null,
    data: { mentions: null, list: [{ at: null, is: 1 }] },
    mediaGallery: gallery({ key: 'a', url: null }, { url: 'b.jpg' }),
  };
  expect(cleanRecord<object>(record, { choice: null, text: '' })).toStrictEqual({
    skills: undefined,
    choice: null,
    text: '',
    data: { list: [{ is: 1 }] },
    mediaGallery: gallery({ key: 'a' }),
  });
  const complete = { data: { list: [{ is: 1 }] }, mediaGallery: gallery({ key: 'a' }) };
  expect(cleanRecord(complete, {}).data).toBe(complete.data);
});

test('a ride without text and privacy settings hides its speeds', () => {
  const { store } = createBrumoStore();
  const data = { type: PostType.Activity, activityId: 'r', userContent: null } as never;
  store.dispatch(domainActionCreators.post.updatePost({ id: 'r', data }));
  expect(store.getState().domain.posts.r?.data).toMatchObject({
    userContent: { title: '', hideSpeeds: true },
  });
});
