import { useRef, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Size } from '@/platform/panZoomGeometry';
import { CacheImage } from '@/shared/components/CacheImage';
import { CenteredSpinner } from '@/shared/components/spinners';
import { AddMedia, MediaControls, RemoveMedia } from '@/shared/media/editor/editorParts';
import { fileNameOf, useMediaGallery } from '@/shared/media/galleryItems';
import { ImagePicker } from '@/shared/media/ImagePicker';
import type { PickedFile } from '@/shared/media/localMedia';
import { PendingMediaOverlay } from '@/shared/media/mediaParts';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useUploadProfileImage } from '@/shared/profile/useUploadProfileImage';
import { styled } from '@/shared/theme/styled';
import { useToast } from '@/shared/toasts/useToast';
import { useWindowBreadth } from '@/shared/utilities/window';
import { GAP, ProfileCarousel, type ProfileCarouselHandle } from './ProfileCarousel';
import { useRemovePhoto } from './useRemovePhoto';

/** The rider's own photos, newest first, after a tile that adds one. */
export function ProfilePhotoCarousel() {
  const { avatarUrl, ...profile } = useMyProfile();
  const remove = useRemovePhoto();
  const carousel = useRef<ProfileCarouselHandle>(null);
  const photos = [...useMediaGallery(profile)].reverse().sort((a, b) => b.sort - a.sort);
  const tileSize = useTileSize();
  const labelOf = (index: number) => `${I18n.t('client.components.media.picture')} ${index + 1}`;

  const slides = photos.map((photo, index) => ({
    // The key stays the same when the uploaded copy replaces the local file.
    key: fileNameOf(photo),
    content: (
      <>
        <Photo
          isFading
          source={{ uri: photo.url ?? '' }}
          accessibilityLabel={labelOf(index)}
          style={tileSize}
        />
        {photo.path && <PendingMediaOverlay />}
        <MediaControls>
          <RemoveMedia name={labelOf(index)} onPress={() => remove(photo)} />
        </MediaControls>
      </>
    ),
  }));
  if (photos.length === 0 && avatarUrl)
    slides.push({
      key: 'avatar',
      content: <Photo source={{ uri: avatarUrl }} accessibilityLabel={labelOf(0)} style={tileSize} />,
    });
  const add = { key: 'add', content: <AddImage onAdd={() => carousel.current?.snapToIndex(1)} /> };
  return (
    <ProfileCarousel
      ref={carousel}
      items={[add, ...slides]}
      initialIndex={1}
      slideSize={tileSize}
      style={{ marginVertical: 0 }}
    />
  );
}

/** A tile that uploads a photo as soon as it is picked. */
function AddImage({ onAdd }: { onAdd: () => void }) {
  const tileSize = useTileSize();
  const [isPicking, setPicking] = useState(false);
  const upload = useUploadProfileImage();
  const toast = useToast();
  const notificationBar = useNotificationBar();

  async function add(photos: readonly PickedFile[]) {
    toast.showSuccess('Uploading your image.\nThis may take a moment.');
    const uploading = upload(photos);
    onAdd();
    await uploading.catch(notificationBar.error);
  }
  return (
    <ImagePicker imagePickerOptions={pickerOptions} imageSetter={add} setMediaLoading={setPicking}>
      {({ onPress }) => (
        <View style={tileSize}>{isPicking ? <CenteredSpinner /> : <AddMedia onPress={onPress} />}</View>
      )}
    </ImagePicker>
  );
}

/** Three tiles fit side by side, so that the tile that adds a photo is completely visible beside the first one. */
function useTileSize(): Size {
  const side = (useWindowBreadth() - 4 * GAP) / 3;
  return { width: side, height: side };
}
const pickerOptions = { limit: 1, crop: { width: 1024, height: 1024 }, maxSize: 1024 };

const Photo = styled(CacheImage)((theme) => ({ backgroundColor: theme.flatInput }));
