import { store } from '@/appStore';
import { configContext, useConfig } from '@/core/config/ConfigProvider';
import { AccountTypeKeys, ShareableSettings } from '@/model/community';
import { IconNames } from '@/model/drawings';
import {
  DomainObjects,
  MediaStatus,
  PostAttachmentTypes,
  PostType,
  PublishingStatus,
  UploadStatus,
  UploadTypes,
} from '@/model/entities';
import type { GalleryItem, Post, PostAttachment } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { PostItem } from '@/modules/Posts/PostItem';
import { PinActions, type PostItemProps } from '@/modules/Posts/postItemProps';
import { domainActionCreators } from '@/store/domain';
import { useAppSelector } from '@/store/hooks';
import { Group } from './Group';

const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;

/** Uses the application's own pictures: this page has no server. */
const picture = (index: number): GalleryItem => ({
  key: `picture${index}`,
  type: UploadTypes.image,
  url: `/api/v1/images/drawn/road/${index}.svg`,
  sort: index,
  uploadStatus: UploadStatus.succeeded,
  approvalStatus: MediaStatus.succeeded,
  meta: { originalWidth: 1200, originalHeight: index % 2 ? 900 : 1500 },
});
const gallery = (count: number) => ({
  media: Array.from({ length: count }, (_, index) => picture(index)),
  publishingStatus: PublishingStatus.PUBLISHED,
  version: 2,
});

const club = {
  id: 'twins',
  domain: DomainObjects.Club,
  navigationRoute: SignedInRoutes.Club,
  navigationParams: { clubId: 'twins' },
  data: {
    name: 'Sunday Twins of the whole northern coast',
    image: '',
    isPrivate: false,
    icon: IconNames.Club,
  },
};

const sentence = 'Rain until noon, then the best road of the year, and nobody on it but us. ';

const cards: readonly PostAttachment[] = [
  {
    contentType: PostAttachmentTypes.status_bar,
    icon: IconNames.Warning,
    title: { as: 'plaintext', value: 'Road closed' },
    accentColor: 'buttonPrimary',
    backgroundColor: 'flatInput',
  },
  {
    contentType: PostAttachmentTypes.image_with_overlay_card,
    domainRef: { id: 'ride', type: DomainObjects.Event },
    contextIcon: IconNames['Event-outline'],
    overlay: {
      supertitle: { as: 'time', value: Date.now() },
      title: { as: 'plaintext', value: 'Harbour lights: a short night ride' },
    },
  },
  {
    contentType: PostAttachmentTypes.text_segment,
    title: { as: 'plaintext', value: 'Three things to bring' },
    subTitle: { as: 'plaintext', value: 'For the night' },
    body: {
      as: 'plaintext',
      value: 'A light, a warm pair of gloves, and somebody who knows the way #harbour',
    },
  },
  {
    contentType: PostAttachmentTypes.actions,
    buttons: ['See the event', 'Find riders near you', 'Invite'].map((value) => ({
      text: { as: 'plaintext', value },
      routeName: SignedInRoutes.Invite,
    })),
  },
  {
    contentType: PostAttachmentTypes.comment_preview,
    comments: ['Nice!', sentence.repeat(3)].map((text, index) => ({
      id: `${index}`,
      userId: 'bo',
      authorName: 'Bo',
      text,
      richText: null,
    })),
  },
];

const makePost = (id: string, text: string, post: Partial<Post> = {}): Post => ({
  id,
  ownerId: `author of ${id}`,
  authorName: 'Ada',
  publishedAt: minutesAgo(5),
  shareable: [ShareableSettings.Everyone],
  data: { type: PostType.Post, text },
  ...post,
});

const place = { humanized: 'Ghent, East Flanders, Belgium', googlePlaceId: 'ghent' };

const rows: readonly [post: Post, props?: Partial<PostItemProps>][] = [
  [makePost('short', 'Home.')],
  [
    makePost('long', sentence.repeat(40), {
      authorName: 'Somebody with a name that is longer than the line',
      accountTypes: [AccountTypeKeys.COMMUNITY_CHAMPION],
      location: {
        humanized: 'Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogogoch, Wales, United Kingdom',
      },
      publishedAt: minutesAgo(60 * 24 * 300),
      likeCount: 1_000,
      commentCount: 999,
      likedByMe: true,
    }),
  ],
  [
    makePost('club', 'Who is in on Sunday?', {
      parent: club,
      location: place,
      mediaGallery: gallery(1),
      likeCount: 1,
      commentCount: 12,
    }),
    { isPinned: true, pinAction: PinActions.UNPIN, canModeratePost: true },
  ],
  [makePost('ten', sentence, { mediaGallery: gallery(10), likeCount: 48, commentCount: 3, location: place })],
  [makePost('picture', '', { mediaGallery: gallery(1) })],
  [makePost('cards', sentence, { attachments: cards, location: place })],
  [makePost('archived', 'This club is archived.', { likeCount: 7, commentCount: 2 }), { readOnly: true }],
];

store.dispatch(
  domainActionCreators.post.updatePosts(Object.fromEntries(rows.map(([post]) => [post.id, post])), 'kit'),
);

export const Posts = () => (
  <configContext.Provider value={{ ...useConfig(), COMMENT_PREVIEW_SIZE: 2 }}>
    <Group title="Posts" wide>
      {rows.map(([{ id }, props]) => (
        <Row key={id} id={id} {...props} />
      ))}
    </Group>
  </configContext.Provider>
);

function Row({ id, ...props }: { id: string } & Partial<PostItemProps>) {
  const post = useAppSelector(({ domain }) => domain.posts[id]);
  return post?.data && <PostItem item={post} feed="kit" {...props} />;
}
