/*
 * Checks who may see a post by asking `isViewable` twice per row: as the owner `ada` and as
 * another rider, `bo`. A row's changes are spread over one plain post, and the spread is shallow,
 * so a row with `data` replaces that whole object. The two answers are compared together with the
 * two booleans of the row.
 */
import { ActivityPrivacyMode, PostType, UploadStatus } from '@/model/entities';
import type { Post } from '@/model/records';
import { isViewable } from './isViewable';

const post: Post = { id: 'a', ownerId: 'ada', data: { type: PostType.Post } };
/**
 * Without an argument the status is undefined, which hides a video from others just as `pending`
 * does.
 */
const media = (uploadStatus?: UploadStatus) => ({ media: { type: 'video', uploadStatus } });
const ride = (privacyMode: ActivityPrivacyMode) => ({
  data: { type: PostType.Activity, userContent: { privacyMode } } as Post['data'],
});

// The two club rows differ only in `text`: an empty string still counts as a text that was sent, a
// missing one as withheld, even from the owner.
test.each<[string, object, author: boolean, others: boolean]>([
  ['a post', {}, true, true],
  ['a deleted one', { isDeleted: true }, false, false],
  ['one of a club', { data: { type: PostType.ClubPost, text: '' } }, true, true],
  ['one of a club that is closed to them', { data: { type: PostType.ClubPost } }, false, false],
  ['one under moderation', { inReview: { status: 'pending' } }, false, false],
  ['one after its moderation', { inReview: {} }, true, true],
  ['one whose video is being uploaded', media(UploadStatus.pending), true, false],
  ['one whose video has no status', media(), true, false],
  ['one whose video is uploaded', media(UploadStatus.succeeded), true, true],
  ['a private ride', ride(ActivityPrivacyMode.Private), true, false],
  ['a public ride', ride(ActivityPrivacyMode.Public), true, true],
  ['one of which only a count is known', { data: undefined }, false, false],
])('%s: shown to its author, to others?', (_, changes, author, others) => {
  const changed = { ...post, ...changes } as Post;
  expect([isViewable('ada', changed), isViewable('bo', changed)]).toEqual([author, others]);
});
