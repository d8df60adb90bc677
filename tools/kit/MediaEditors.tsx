import { useState } from 'react';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia } from '@/model/records';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import { mapFeatured } from '@/shared/media/galleryItems';
import { CloseButton } from '@/shared/navigation/CloseButton';
import { HeaderFrame } from '@/shared/navigation/HeaderFrame';
import { SaveButton } from '@/shared/navigation/SaveButton';
import { Group } from './Group';

const uploaded = ['kit-0', 'kit-1', ''].map(
  (seed, sort): GalleryItem => ({
    key: `uploaded-${sort}`,
    url: seed ? `${location.origin}/api/v1/images/drawn/landscape/${seed}.svg` : '/nothing.jpg',
    type: UploadTypes.image,
    sort,
    uploadStatus: UploadStatus.succeeded,
    approvalStatus: MediaStatus.succeeded,
  }),
);

/** The media fields of forms, below a form's header. */
export function MediaEditors() {
  const [gallery, setGallery] = useState<readonly GalleryItem[]>(uploaded);
  const [local, setLocal] = useState<readonly LocalMedia[]>([]);
  const [isLoading, setLoading] = useState(false);
  const withCaption =
    (key: string, caption: string) =>
    <Item extends { readonly key: string }>(item: Item) =>
      item.key === key ? { ...item, caption } : item;
  return (
    <Group title="Forms with pictures and videos" wide>
      <HeaderFrame
        title="A form"
        left={<CloseButton onPress={() => {}} />}
        right={<SaveButton isLoading={isLoading} onPress={() => {}} />}
      />
      <MediaPreviewDefaults
        mediaGallery={gallery}
        localMedia={local}
        onMediaChange={setGallery}
        onLocalMediaChange={setLocal}
        onMediaLoading={setLoading}
        setFeatured={(item) => {
          setGallery(gallery.map(mapFeatured(item)));
          setLocal(local.map(mapFeatured(item)));
        }}
        setCaption={(key, isLocal, caption) =>
          isLocal
            ? setLocal(local.map(withCaption(key, caption)))
            : setGallery(gallery.map(withCaption(key, caption)))
        }
      />
    </Group>
  );
}
