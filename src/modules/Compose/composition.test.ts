/*
 * Guards against a composer field that the rider can change but that gets lost on the way to the
 * server. Each case replaces one field of the same composition, turns it into the save input, and
 * compares the resulting request bodies with those of the unchanged composition.
 */
import { ShareableSettings } from '@/model/community';
import { MediaStatus, PostType, UploadStatus, UploadTypes } from '@/model/entities';
import type { Post } from '@/model/records';
import { editedPostBody, newPostBody } from '@/modules/Posts/save/postBody';
import { profileInitialState as rider } from '@/store/myProfile/profileInitialState';
import { notPinned } from './AdminPostOptions';
import { type Composition, createComposition, toPostSaveInput } from './composition';

/**
 * The key has to match the one in `deletedMedia` below, or the removal would find nothing to
 * remove.
 */
const picture = { key: 'old', url: 'old', type: UploadTypes.image, sort: 0 };
const status = { uploadStatus: UploadStatus.succeeded, approvalStatus: MediaStatus.succeeded };
const post: Post = {
  id: 'post',
  ownerId: 'ada',
  data: { type: PostType.Post, text: 'First ride' },
  mediaGallery: { media: [{ ...picture, ...status }] },
};
/**
 * Created once and shared by both sides of the comparison, as each call draws a new id, which
 * could make the bodies differ by itself.
 */
const initial = createComposition({}, post);

/** Something else in each of the rider's fields. */
const changes: Omit<Composition, 'id' | 'wasTried'> = {
  richText: 'Last ride',
  location: { googlePlaceId: 'pass' },
  shareable: [ShareableSettings.Everyone],
  selectedClubs: [{ _id: 'club', name: 'Club' }],
  localMedia: [{ key: 'new', path: 'new', type: UploadTypes.image, sort: 0 }],
  deletedMedia: ['old'],
};

/** What the server gets of a new post and of an edited one. */
const bodiesOf = (composition: Composition) => {
  const input = toPostSaveInput({ params: {}, post, composition, stickyOptions: notPinned, rider });
  return [newPostBody(input), editedPostBody(input)];
};

test.each(Object.entries(changes))('the server gets what the rider changes in `%s`', (field, value) => {
  // Both bodies are compared as one list, so a case passes as soon as either of them differs.
  expect(bodiesOf({ ...initial, [field]: value })).not.toEqual(bodiesOf(initial));
});
