import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';

interface AddMediaProps {
  onPress: () => void;
  /** What can be added. */
  icon?: IconNames;
  label?: string;
}

/** Opens a picker: as large as the room that it has. */
export const AddMedia = ({
  onPress,
  icon = IconNames.Album,
  label = I18n.t('client.onboarding.profile.imagePicker.title'),
}: AddMediaProps) => (
  <AddButton accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
    <AddWrap>
      <Icon name={icon} size={100} />
      <PlusIconContainer>
        <Icon name={IconNames.Plus} size={24} color={colors.white} />
      </PlusIconContainer>
    </AddWrap>
    <AddLabel>{label}</AddLabel>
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

const AddButton = styled(Touchable)((theme) => ({
  flex: 1,
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  margin: spacing(2),
  borderWidth: 1,
  borderStyle: 'dashed',
  borderRadius: spacing(1),
  borderColor: theme.textLowContrast,
}));
const AddWrap = styled(View)({ width: 80, height: 80, alignItems: 'center', justifyContent: 'center' });
const AddLabel = styled(Body)({ marginTop: spacing(1) });

const PlusIconContainer = styled(View)((theme) => ({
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
export const PickerWrap = styled(View)({ flexGrow: 1, minHeight: 200 });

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
