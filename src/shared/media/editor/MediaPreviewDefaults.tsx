import { useLayoutEffect, useRef } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import type { GalleryItem, LocalMedia } from '@/model/records';
import { MediaPreview, type MediaPreviewProps } from './MediaPreview';

interface Props extends Partial<Omit<MediaPreviewProps, 'mediaGallery' | 'localMedia' | 'maxItems'>> {
  /** What is uploaded already. */
  mediaGallery: readonly GalleryItem[];
  /** What was picked and is not uploaded yet. */
  localMedia: readonly LocalMedia[];
  onLocalMediaChange: (localMedia: readonly LocalMedia[]) => void;
  onMediaLoading: (isLoading: boolean) => void;
  // When the rider takes out an uploaded item, the first is told what is left, and the second the item:
  onMediaChange?: (mediaGallery: readonly GalleryItem[]) => void;
  onRemoveMedia?: (item: GalleryItem) => void;
  /** As many as the configuration allows without it. */
  maxItems?: number | null;
}

/**
 * The media editor of a form: adds, crops and removes pictures and videos in the two lists that the form keeps. What the
 * form passes takes the place of a default, also when it passes nothing: without a media type there is no editor.
 */
export function MediaPreviewDefaults(props: Props) {
  const { onMediaChange, onLocalMediaChange, onMediaLoading, onRemoveMedia, maxItems, ...inputs } = props;
  const { mediaGallery, localMedia } = inputs;
  const { POST_MAX_MEDIA_ITEMS } = useConfig();
  // Large pictures take a while to be read, and the rider goes on meanwhile.
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });
  const without = <Item extends { readonly key: string }>(items: readonly Item[], { key }: { key: string }) =>
    items.filter((item) => item.key !== key);

  const defaults: MediaPreviewProps = {
    mediaGallery,
    localMedia,
    clearMediaEnabled: true,
    defaultMediaType: 'gallery',
    setMediaLoading: onMediaLoading,
    addMedia: (files) => newest.current.onLocalMediaChange([...newest.current.localMedia, ...files]),
    swapMedia: (old, file) => onLocalMediaChange([...without(localMedia, old), file]),
    removeMediaItem(item) {
      if (item.isLocal) return onLocalMediaChange(without(localMedia, item));
      onMediaChange?.(without(mediaGallery, item));
      onRemoveMedia?.(item);
    },
  };
  return <MediaPreview {...defaults} {...inputs} maxItems={maxItems || POST_MAX_MEDIA_ITEMS} />;
}
