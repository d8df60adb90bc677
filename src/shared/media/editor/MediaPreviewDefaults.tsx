import { useConfig } from '@/core/config/ConfigProvider';
import type { GalleryItem, LocalMedia } from '@/model/records';
import { useLatest } from '@/shared/hooks/useLatest';
import { MediaPreview, type MediaPreviewProps } from './MediaPreview';

interface Props extends Partial<Omit<MediaPreviewProps, 'mediaGallery' | 'localMedia' | 'maxItems'>> {
  /** The uploaded items. */
  mediaGallery: readonly GalleryItem[];
  /** The picked files that are not uploaded yet. */
  localMedia: readonly LocalMedia[];
  onLocalMediaChange: (localMedia: readonly LocalMedia[]) => void;
  onMediaLoading: (isLoading: boolean) => void;
  // When the rider removes an uploaded item, `onMediaChange` gets the remaining items, and `onRemoveMedia` the removed
  // one.
  onMediaChange?: (mediaGallery: readonly GalleryItem[]) => void;
  onRemoveMedia?: (item: GalleryItem) => void;
  /** The configured maximum by default. */
  maxItems?: number | null;
}

/**
 * The media editor of a form: adds, crops and removes pictures and videos. The form keeps them in two lists. A prop
 * overrides its default even if it is undefined: with an undefined media type no editor is shown.
 */
export function MediaPreviewDefaults(props: Props) {
  const { onMediaChange, onLocalMediaChange, onMediaLoading, onRemoveMedia, maxItems, ...inputs } = props;
  const { mediaGallery, localMedia } = inputs;
  const { POST_MAX_MEDIA_ITEMS } = useConfig();
  // Reading and cropping large pictures takes time. By then the lists may have changed, so this holds the latest props.
  const latestProps = useLatest(props);
  const without = <Item extends { readonly key: string }>(items: readonly Item[], { key }: { key: string }) =>
    items.filter((item) => item.key !== key);

  const defaults: MediaPreviewProps = {
    mediaGallery,
    localMedia,
    clearMediaEnabled: true,
    defaultMediaType: 'gallery',
    setMediaLoading: onMediaLoading,
    addMedia(files) {
      const { mediaGallery, localMedia, onLocalMediaChange } = latestProps.current;
      // Not the number of pictures: after one was removed, the new one would get another's place.
      const next = 1 + Math.max(-1, ...[...mediaGallery, ...localMedia].map(({ sort }) => sort));
      onLocalMediaChange([...localMedia, ...files.map((file, index) => ({ ...file, sort: next + index }))]);
    },
    swapMedia(old, file) {
      const { localMedia, onLocalMediaChange } = latestProps.current;
      onLocalMediaChange([...without(localMedia, old), file]);
    },
    removeMediaItem(item) {
      if (item.isLocal) return onLocalMediaChange(without(localMedia, item));
      onMediaChange?.(without(mediaGallery, item));
      onRemoveMedia?.(item);
    },
  };
  return <MediaPreview {...defaults} {...inputs} maxItems={maxItems || POST_MAX_MEDIA_ITEMS} />;
}
