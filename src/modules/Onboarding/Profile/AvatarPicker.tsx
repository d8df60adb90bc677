import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { PickedMedia } from '@/platform/mediaPicker';
import { Picture } from '@/platform/Picture';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { ImagePicker } from '@/shared/media/ImagePicker';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { LabelSmall } from '@/shared/typography';

interface Props {
  /** The path of the chosen picture on this phone. */
  avatar?: string;
  onSelectImage: (pictures: readonly PickedMedia[]) => void;
  onRemove: () => void;
  /** Whether a picture is being chosen or processed. */
  isLoading: boolean;
  setLoading: (isLoading: boolean) => void;
}

const pickerOptions = { limit: 1, crop: { width: 720, height: 720 }, isRound: true, maxSize: 1024 };

/** The rider's picture, or a button that adds one. */
export function AvatarPicker({ avatar, onSelectImage, onRemove, isLoading, setLoading }: Props) {
  const { textDefault } = useTheme();
  const title = I18n.t('client.onboarding.profile.imagePicker.title');
  return (
    <Container>
      <ImagePicker
        imagePickerOptions={pickerOptions}
        imageSetter={onSelectImage}
        setMediaLoading={setLoading}
      >
        {({ onPress }) => (
          <PictureButton accessibilityRole="button" aria-label={title} onPress={onPress}>
            {isLoading ? (
              <ThemedActivityIndicator />
            ) : avatar ? (
              <Avatar source={{ uri: avatar }} />
            ) : (
              <>
                <Icon name={IconNames.Camera} size={70} color={textDefault} />
                <Title>{title}</Title>
              </>
            )}
          </PictureButton>
        )}
      </ImagePicker>
      {avatar && !isLoading && (
        <RemoveButton
          accessibilityRole="button"
          aria-label={I18n.t('client.components.actionsheet.defaultDelete')}
          onPress={onRemove}
        >
          <Badge>
            <Icon name={IconNames.Cross} size={8} color={colors.white} />
          </Badge>
        </RemoveButton>
      )}
    </Container>
  );
}

const SIZE = 120;

const Container = styled(View)({ alignSelf: 'center', marginVertical: spacing(2) });
const PictureButton = styled(Touchable)({
  width: SIZE,
  height: SIZE,
  borderRadius: SIZE / 2,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: colors.black,
});
const Avatar = styled(Picture)({ width: SIZE - 6, height: SIZE - 6, borderRadius: SIZE / 2 });
const Title = styled(LabelSmall)({ textAlign: 'center', textTransform: 'uppercase', marginBottom: 0 });

const RemoveButton = styled(IconTouchArea)({ position: 'absolute', right: -9, bottom: -9 });
const Badge = styled(View)({
  width: 18,
  height: 18,
  borderRadius: 9,
  borderWidth: 1,
  borderColor: colors.white,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: colors.blue,
});
