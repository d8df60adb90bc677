import { useState } from 'react';
import { View } from 'react-native';
import { ClientMediaType, MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem } from '@/model/records';
import { MediaAutoplayBehaviour } from '@/modules/Posts/media/mediaOfPost';
import { PostMedia, type PostMediaProps } from '@/modules/Posts/media/PostMedia';
import { mapFeatured } from '@/shared/media/galleryItems';
import { MediaGallery } from '@/shared/media/MediaGallery';
import { BodyTiny } from '@/shared/typography';
import { Group } from './Group';

const drawingUrl = (kind: string, seed: string) =>
  `${location.origin}/api/v1/images/drawn/${kind}/${seed}.svg`;

const picture = (sort: number, item: Partial<GalleryItem> = {}): GalleryItem => ({
  key: `picture-${sort}`,
  url: drawingUrl('landscape', `kit-${sort}`),
  type: UploadTypes.image,
  sort,
  uploadStatus: UploadStatus.succeeded,
  approvalStatus: MediaStatus.succeeded,
  meta: { originalWidth: 1200, originalHeight: 800 },
  ...item,
});

const pictures = [
  picture(0, { caption: 'Before the rain' }),
  picture(1, { url: drawingUrl('bike', 'kit') }),
  picture(2, { url: '/nothing.jpg' }),
  ...[3, 4, 5, 6].map((sort) => picture(sort)),
];

const shared: Omit<PostMediaProps, 'mediaType'> = {
  source: { uri: null },
  postId: 'kit',
  postType: 'posts',
  inViewport: true,
  onEngage: () => {},
};

const samples: readonly [name: string, media: Partial<PostMediaProps> & Pick<PostMediaProps, 'mediaType'>][] =
  [
    ['A picture', { mediaType: ClientMediaType.image, mediaGallery: { media: [picture(0)] } }],
    [
      'A picture without a recorded size',
      { mediaType: ClientMediaType.image, source: { uri: drawingUrl('landscape', 'kit') } },
    ],
    [
      'A picture on its way to the server',
      {
        mediaType: ClientMediaType.image,
        localMedia: [
          {
            key: 'local',
            path: drawingUrl('bike', 'local'),
            width: 1200,
            height: 900,
            sort: 0,
            type: UploadTypes.image,
          },
        ],
      },
    ],
    ['A picture that fails', { mediaType: ClientMediaType.image, source: { uri: '/nothing.jpg' } }],
    ['Several', { mediaType: ClientMediaType.gallery, mediaGallery: { media: pictures } }],
    [
      'A video',
      {
        mediaType: ClientMediaType.video,
        source: { uri: `${location.origin}/api/v1/videos/films/ride.mp4` },
        mediaAutoplay: MediaAutoplayBehaviour.IN_VIEWPORT,
      },
    ],
    [
      'A video that is not ready',
      {
        mediaType: ClientMediaType.video,
        source: { uri: '/' },
        media: { type: 'video', uploadStatus: UploadStatus.pending },
      },
    ],
  ];

export function Media() {
  const [items, setItems] = useState(pictures.slice(0, 2));
  return (
    <Group title="Pictures and videos" wide>
      {samples.map(([name, media]) => (
        <View key={name}>
          <BodyTiny mb={4} style={{ marginHorizontal: 16 }}>
            {name}
          </BodyTiny>
          <PostMedia {...shared} {...media} />
        </View>
      ))}
      <MediaGallery
        mediaGallery={{ media: items }}
        setFeatured={(item) => setItems(items.map(mapFeatured(item)))}
      />
    </Group>
  );
}
