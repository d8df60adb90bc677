/*
 * Shows the media of a post in one preview, mixing what the post already has with files picked on
 * this device. Only the media type is state of this component; picked files and deletions go to
 * the parent through `onChange` and come back as props. Removing an item of the post just adds its
 * key to `deletedMedia`, which hides it here and leaves the post itself untouched.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { MediaStatus, UploadStatus } from '@/model/entities';
import type { GalleryItem, Post } from '@/model/records';
import { getMediaGalleryFromPost } from '@/modules/Posts/media/mediaOfPost';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { CenteredAbsolute } from '@/shared/media/editor/editorParts';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import { filterRemoteFromLocal, filterSuccessfulRemote } from '@/shared/media/galleryItems';
import { transformLocalMediaToPostableMedia } from '@/shared/media/localMedia';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { styled } from '@/shared/theme/styled';
import type { Composition } from './composition';

/** Leaves out the text, as otherwise typing would render all pictures again. */
interface Props extends Pick<Composition, 'localMedia' | 'deletedMedia'> {
  /** The post that is edited, if any. */
  post: Post | undefined;
  /** Without a type the area stays empty. */
  defaultMediaType: ComposeParams['defaultMediaType'];
  onChange: (changes: Partial<Composition>) => void;
  /**
   * Held by the parent, which keeps the post from being saved while media are loading.
   */
  isLoading: boolean;
  setLoading: (isLoading: boolean) => void;
}

/** The pictures or the video of a post that is being written. */
export function ComposeMedia({
  post,
  defaultMediaType,
  localMedia,
  deletedMedia,
  onChange,
  isLoading,
  setLoading,
}: Props) {
  const config = useConfig();
  // The prop is only the starting value. From then on the gallery switch decides.
  const [mediaType, setMediaType] = useState(defaultMediaType);

  function toggleGallery(isGallery: boolean) {
    setMediaType(isGallery ? 'gallery' : 'image');
    // Outside gallery mode there is one picture, so only a list of two or more has to be cut down.
    if (isGallery || localMedia.length < 2) return;
    // `sort` works in place, so it gets a copy of the prop. Files with the `sort` values 2, 0 and
    // 1 leave the one with 0.
    const [first] = [...localMedia].sort((one, other) => one.sort - other.sort);
    onChange({ localMedia: first && [first] });
  }

  // The switch is for new posts with pictures, so it stays hidden for edits and for other media
  // types. Both settings must be on; with the first alone, the preview still receives
  // `toggleGallery`, but no switch is drawn below it.
  const isSwitchShown =
    !post &&
    (mediaType === 'image' || mediaType === 'gallery') &&
    config.GALLERY_MODE_TOGGLE_ENABLED &&
    config.GALLERY_MODE_RADIO_TOGGLE_VISIBLE;
  return (
    <>
      <View style={{ minHeight: 300 }}>
        <MediaPreviewDefaults
          maxItems={config.POST_MAX_MEDIA_ITEMS}
          mediaGallery={mediaOf(post).filter(({ key }) => !deletedMedia.includes(key))}
          localMedia={localMedia}
          onLocalMediaChange={(files) => onChange({ localMedia: files })}
          onRemoveMedia={({ key }) => onChange({ deletedMedia: [...deletedMedia, key] })}
          onMediaLoading={setLoading}
          clearMediaEnabled={!post?.videos?.length}
          defaultMediaType={mediaType}
          pickerOptions={mediaType === 'image' ? { crop: 'free' } : undefined}
          onGalleryToggle={config.GALLERY_MODE_TOGGLE_ENABLED ? toggleGallery : undefined}
        />
        {isLoading && (
          <Cover>
            <ThemedActivityIndicator size="large" />
          </Cover>
        )}
      </View>
      {isSwitchShown && (
        <ToggleInput
          container
          label={I18n.t('client.newsFeedTab.composeScreen.imageGallery.title')}
          subtext={I18n.t('client.newsFeedTab.composeScreen.imageGallery.desc')}
          value={mediaType === 'gallery'}
          onValueChange={toggleGallery}
        />
      )}
    </>
  );
}

/** The post's media, including those that are still being uploaded from this device. */
function mediaOf(post: Post | undefined): readonly GalleryItem[] {
  if (!post) return [];
  const gallery = getMediaGalleryFromPost(post);
  // Local files are compared only with remote items that pass `filterSuccessfulRemote`, so that an
  // item whose upload has not succeeded does not count as a replacement for its file.
  const uploading = filterRemoteFromLocal(post.localMedia ?? [], gallery.filter(filterSuccessfulRemote));
  return [
    ...gallery,
    ...uploading.flatMap((file) => {
      // A file that cannot be turned into a postable item is left out.
      const item = transformLocalMediaToPostableMedia(file);
      // Spread after the item's own fields, these override its statuses, so a file that is still
      // on its way is listed like a finished one.
      const uploaded = { uploadStatus: UploadStatus.succeeded, approvalStatus: MediaStatus.succeeded };
      return item ? [{ ...item, ...uploaded, isNonEditable: true }] : [];
    }),
  ];
}

const Cover = styled(CenteredAbsolute)((theme) => ({ backgroundColor: theme.deepBackground }));
