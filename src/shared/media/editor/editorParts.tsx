import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import type { Size } from '@/platform/panZoomGeometry';
import { Touchable } from '@/shared/components/Touchable';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { withName } from '@/shared/utilities/names';
import { useWindowBreadth } from '@/shared/utilities/window';
import { scaleImageHeight } from '../sizes';

/** The size of a single picture or video: as wide as the window, in its own shape. */
export function useMediaSize(shape: Size): Size {
  const width = useWindowBreadth();
  return { width, height: scaleImageHeight(shape.width, shape.height, width) };
}

interface AddMediaProps {
  onPress: () => void;
  /** The icon of the media type. */
  icon?: IconNames;
  /** For screen readers. */
  label?: string;
}

/** The tile that opens a picker. */
export const AddMedia = ({
  onPress,
  icon = IconNames.Album,
  label = I18n.t('client.onboarding.profile.imagePicker.title'),
}: AddMediaProps) => (
  <AddButton accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
    <Icon name={icon} size={100} />
    <PlusIconContainer>
      <Icon name={IconNames.Plus} size={24} color={colors.white} />
    </PlusIconContainer>
  </AddButton>
);

interface ControlProps {
  /** Identifies the picture for screen readers. */
  name?: string;
  onPress: () => void;
}

export const RemoveMedia = ({ name, onPress }: ControlProps) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={withName(I18n.t('client.components.actionsheet.defaultDelete'), name)}
    onPress={() => {
      // The next picture moves under the finger, and a second tap would remove it as well.
      blockDoubleTap();
      onPress();
    }}
  >
    <Icon name={IconNames.X} size={40} color={colors.white} />
  </IconTouchArea>
);

export const CropMedia = ({ name, onPress }: ControlProps) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={withName(I18n.t('client.newsFeedTab.composeScreen.crop'), name)}
    onPress={onPress}
  >
    <Icon name={IconNames.Crop} size={24} color={colors.white} />
  </IconTouchArea>
);

/** Switches between a gallery and a single picture in its own shape. */
export const GalleryToggle = ({ active, onPress }: ControlProps & { active: boolean }) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.newsFeedTab.composeScreen.imageGallery.title')}
    aria-selected={active}
    aria-pressed={active}
    onPress={onPress}
  >
    <ToggleDisc style={active && { backgroundColor: colors.blue3 }}>
      <Icon name={IconNames.Album} size={40} color={colors.white} />
    </ToggleDisc>
  </IconTouchArea>
);

const AddButton = styled(Touchable)({
  width: 80,
  height: 80,
  alignItems: 'center',
  justifyContent: 'center',
});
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

/** Blue while the switch is on: a blue icon could not be seen on the strip. */
const ToggleDisc = styled(View)({
  width: 44,
  height: 44,
  borderRadius: 22,
  alignItems: 'center',
  justifyContent: 'center',
});

/** The container of the tile that opens a picker. */
export const PickerWrap = styled(View)({
  flexGrow: 1,
  minHeight: 112,
  alignItems: 'center',
  justifyContent: 'center',
});

/** Covers a picture that is loading or has failed. */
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
