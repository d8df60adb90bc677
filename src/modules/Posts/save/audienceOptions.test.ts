import { PostType } from '@/model/entities';
import { getShareableOptions } from './audienceOptions';

test('riders can share with their followers, members of a club with its members', () => {
  const labels = (type: PostType) => getShareableOptions(type).map(({ label }) => label);
  expect(labels(PostType.Post)).toEqual(['Just me', 'Only my followers', 'Everyone']);
  expect(labels(PostType.ClubPost)).toEqual(['Just me', 'Only members', 'Everyone']);
  expect(getShareableOptions(PostType.ClubPost)[2]?.value).toBe('ResourceOwner,ResourceSubscribers,Everyone');
});
