import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';

interface AddMediaProps {
  onPress: () => void;
  /** What can be added. */
  icon?: IconNames;
  accessibilityLabel?: string;
}

/** Opens a picker. */
export const AddMedia = ({
  onPress,
  icon = IconNames.Album,
  accessibilityLabel = I18n.t('client.onboarding.profile.imagePicker.title'),
}: AddMediaProps) => (
  <AddButton accessibilityRole="button" accessibilityLabel={accessibilityLabel} onPress={onPress}>
    <Icon name={icon} size={100} />
    <PlusIconContainer>
      <Icon name={IconNames.Plus} size={24} color={colors.white} />
    </PlusIconContainer>
  </AddButton>
);

interface ControlProps {
  onPress: () => void;
}

export const RemoveMedia = ({ onPress }: ControlProps) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.components.actionsheet.defaultDelete')}
    onPress={onPress}
  >
    <Icon name={IconNames.X} size={40} color={colors.white} />
  </IconTouchArea>
);

export const CropMedia = ({ onPress }: ControlProps) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.newsFeedTab.composeScreen.crop')}
    onPress={onPress}
  >
    <Icon name={IconNames.Crop} size={24} color={colors.white} />
  </IconTouchArea>
);

/** Whether the picture is one of a gallery, or stands alone in a shape of its own. */
export const GalleryToggle = ({ active, onPress }: ControlProps & { active: boolean }) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.newsFeedTab.composeScreen.imageGallery.title')}
    aria-selected={active}
    onPress={onPress}
  >
    <Icon name={IconNames.Album} size={40} color={active ? colors.blue : colors.white} />
  </IconTouchArea>
);

export const AddButton = styled(Touchable)({
  width: 80,
  height: 80,
  alignItems: 'center',
  justifyContent: 'center',
});

export const PlusIconContainer = styled(View)((theme) => ({
  position: 'absolute',
  right: 0,
  bottom: 0,
  width: 28,
  height: 28,
  borderRadius: 14,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.iconDefault,
}));

/** Holds a tile that opens a picker. */
export const PickerWrap = styled(View)({ flex: 1, alignItems: 'center', justifyContent: 'center' });

/** Lies over a picture that is not there yet, or won't be. */
export const CenteredAbsolute = styled(View)((theme) => ({
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  right: 0,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.rowHighlighted,
}));
