import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import type { Size } from '@/platform/panZoomGeometry';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { PlusIcon } from '@/shared/icons/fixedIcons';
import { Icon } from '@/shared/icons/Icon';
import { fileNameOf, useMediaGallery } from '@/shared/media/galleryItems';
import { ImagePicker } from '@/shared/media/ImagePicker';
import type { PickedFile } from '@/shared/media/localMedia';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useUploadProfileImage } from '@/shared/profile/useUploadProfileImage';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { useToast } from '@/shared/toasts/useToast';
import { withName } from '@/shared/utilities/names';
import { ProfileCarousel, type ProfileCarouselHandle, useSlideSize } from './ProfileCarousel';
import { useRemovePhoto } from './useRemovePhoto';

/** The rider's own photos after a tile that adds one. The featured photo comes last, and new ones first. */
export function ProfilePhotoCarousel() {
  const { avatarUrl, ...profile } = useMyProfile();
  const remove = useRemovePhoto();
  const carousel = useRef<ProfileCarouselHandle>(null);
  const photos = useStableOrder([...useMediaGallery(profile)].reverse());
  const labelOf = (index: number) => `${I18n.t('client.components.media.picture')} ${index + 1}`;

  const slides = photos.map((photo, index) => ({
    // The key stays the same when the uploaded copy replaces the local file.
    key: fileNameOf(photo),
    content: (
      <Photo uri={photo.url ?? ''} label={labelOf(index)}>
        <RemovePhoto name={labelOf(index)} onPress={() => remove(photo)} />
      </Photo>
    ),
  }));
  if (photos.length === 0 && avatarUrl)
    slides.push({
      key: 'avatar',
      content: <Photo uri={avatarUrl} label={labelOf(0)} />,
    });
  const add = { key: 'add', content: <AddImage onAdded={() => carousel.current?.snapToIndex(1)} /> };
  return <ProfileCarousel ref={carousel} items={[add, ...slides]} initialIndex={1} />;
}

/**
 * Keeps photos in the order in which they were first shown. An upload features its photo, which would move them all
 * under the rider's finger, and the wrong one would be removed.
 */
function useStableOrder<Item extends { readonly key: string }>(photos: readonly Item[]): readonly Item[] {
  const names = photos.map(fileNameOf);
  const [order, setOrder] = useState(names);
  const added = names.filter((name) => !order.includes(name));
  if (added.length > 0) setOrder([...added, ...order]);
  const placeOf = (photo: Item) => order.indexOf(fileNameOf(photo));
  return [...photos].sort((one, other) => placeOf(one) - placeOf(other));
}

interface PhotoProps {
  uri: string;
  label: string;
  /** Lies on the photo, which may be narrower or lower than its slide. */
  children?: ReactNode;
}

function Photo({ uri, label, children }: PhotoProps) {
  const slide = useSlideSize();
  // Picked photos are cropped to a square. Others only tell their size once they are loaded.
  const [{ width, height }, setSize] = useState<Size>({ width: 1, height: 1 });
  const scale = Math.min(slide.width / width, slide.height / height);
  return (
    <Slide style={slide}>
      <View style={{ width: scale * width, height: scale * height }}>
        <CacheImage
          isFading
          source={{ uri }}
          contentFit="contain"
          accessibilityLabel={label}
          style={{ flex: 1 }}
          onLoad={setSize}
        />
        {children}
      </View>
    </Slide>
  );
}

/** A button in the corner of a photo. */
const RemovePhoto = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Corner
    accessibilityRole="button"
    accessibilityLabel={withName(I18n.t('client.components.actionsheet.defaultDelete'), name)}
    onPress={() => {
      // The next photo moves under the finger, and a second tap would remove it as well.
      blockDoubleTap();
      onPress();
    }}
  >
    <Disc>
      <Icon name={IconNames.X} size={24} color={colors.gray9} />
    </Disc>
  </Corner>
);

/** A tile that uploads a photo as soon as it is picked. */
function AddImage({ onAdded }: { onAdded: () => void }) {
  const size = useSlideSize();
  const upload = useUploadProfileImage();
  const toast = useToast();
  const notificationBar = useNotificationBar();

  function add(photos: readonly PickedFile[]) {
    toast.showSuccess('Uploading your image.\nThis may take a moment.');
    upload(photos).catch(notificationBar.error);
    // The photo is shown already. After the upload, the rider may be looking at another one.
    onAdded();
  }
  return (
    <ImagePicker imagePickerOptions={pickerOptions} imageSetter={add}>
      {({ onPress }) => (
        <AddTile
          accessibilityRole="button"
          accessibilityLabel={I18n.t('client.onboarding.profile.imagePicker.title')}
          onPress={onPress}
          style={size}
        >
          <PlusIcon />
        </AddTile>
      )}
    </ImagePicker>
  );
}

const pickerOptions = { limit: 1, crop: { width: 1024, height: 1024 }, maxSize: 1024 };

const Slide = styled(View)({ alignItems: 'center', justifyContent: 'center' });
const AddTile = styled(Touchable)({ alignItems: 'center', justifyContent: 'center' });
const Corner = styled(Touchable)({
  position: 'absolute',
  top: 0,
  right: 0,
  width: 44,
  height: 44,
  alignItems: 'flex-end',
});
const Disc = styled(View)({ borderRadius: 12, backgroundColor: colors.white });
