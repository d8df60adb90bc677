/*
 * Lets the rider choose the bike's photo during onboarding. The photo is held by the parent:
 * `ImagePicker` hands a choice to `onSelectImage`, and the new `image` prop then replaces the
 * empty state. The photo stays pressable, so it can be exchanged. In the empty state the camera
 * icon is hidden from screen readers, because the button below it does the same.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { PickedMedia } from '@/platform/mediaPicker';
import { Picture } from '@/platform/Picture';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { ImagePicker } from '@/shared/media/ImagePicker';
import { Button } from '@/shared/onboarding/buttons';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface Props {
  image?: PickedMedia;
  onSelectImage: (images: readonly PickedMedia[]) => void;
  /** Called when the rider begins to choose a photo, and when it is ready. */
  setLoading: (isLoading: boolean) => void;
}

/**
 * Kept outside the component so that each render passes the same object.
 */
const pickerOptions = { limit: 1 };

/** The bike's photo, or a button that adds one. */
export function BikePicker({ image, onSelectImage, setLoading }: Props) {
  // Also labels the chosen photo for screen readers, as the photo has no text of its own.
  const title = I18n.t('client.onboarding.garage.addPhoto');
  return (
    <ImagePicker imagePickerOptions={pickerOptions} imageSetter={onSelectImage} setMediaLoading={setLoading}>
      {({ onPress }) =>
        image ? (
          <Touchable accessibilityRole="button" aria-label={title} onPress={onPress}>
            <Photo source={{ uri: image.path }} contentFit="contain" />
          </Touchable>
        ) : (
          <Empty>
            <Touchable accessible={false} aria-hidden focusable={false} onPress={onPress}>
              <Icon name={IconNames.Camera} size={60} color={colors.gray8} />
            </Touchable>
            <Button title={title} bgColor={colors.red1} color={colors.nearWhite} onPress={onPress} />
          </Empty>
        )
      }
    </ImagePicker>
  );
}

/**
 * The height is fixed and the photo is fitted inside it uncropped, so the gray shows wherever its
 * proportions differ.
 */
const Photo = styled(Picture)({ width: '100%', height: 220, backgroundColor: colors.gray3 });
const Empty = styled(View)({
  alignItems: 'center',
  gap: spacing(1),
  paddingVertical: spacing(5),
  backgroundColor: colors.gray3,
});
