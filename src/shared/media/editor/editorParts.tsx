import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import type { Size } from '@/platform/panZoomGeometry';
import { Touchable } from '@/shared/components/Touchable';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { useWindowBreadth } from '@/shared/utilities/window';
import { scaleImageHeight } from '../sizes';

/** Aligns media with the editor's texts. */
export const MEDIA_INSET = spacing(2);
export const MEDIA_RADIUS = spacing(1.5);

/** The size of a single picture or video: as wide as the texts, in its own shape. */
export function useInsetSize(shape: Size): Size {
  const width = useWindowBreadth() - 2 * MEDIA_INSET;
  return { width, height: scaleImageHeight(shape.width, shape.height, width) };
}

interface AddMediaProps {
  onPress: () => void;
  /** The icon of the media type. */
  icon?: IconNames;
  label?: string;
}

/** The tile that opens a picker. It fills its parent. */
export function AddMedia({
  onPress,
  icon = IconNames.Album,
  label = I18n.t('client.onboarding.profile.imagePicker.title'),
}: AddMediaProps) {
  const { textButtonPrimary } = useTheme();
  return (
    <AddButton accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      <Icon name={icon} size={48} color={textButtonPrimary} />
      <AddLabel>{label}</AddLabel>
    </AddButton>
  );
}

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
    <Disc>
      <Icon name={IconNames.X} size={32} color={colors.white} />
    </Disc>
  </IconTouchArea>
);

export const CropMedia = ({ name, onPress }: ControlProps) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={withName(I18n.t('client.newsFeedTab.composeScreen.crop'), name)}
    onPress={onPress}
  >
    <Disc>
      <Icon name={IconNames.Crop} size={20} color={colors.white} />
    </Disc>
  </IconTouchArea>
);

/** Switches between a gallery and a single picture in its own shape. */
export const GalleryToggle = ({ active, onPress }: ControlProps & { active: boolean }) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.newsFeedTab.composeScreen.imageGallery.title')}
    aria-selected={active}
    onPress={onPress}
  >
    <Disc>
      <Icon name={IconNames.Album} size={28} color={active ? colors.blue1 : colors.white} />
    </Disc>
  </IconTouchArea>
);

const AddButton = styled(Touchable)((theme) => ({
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  padding: spacing(1),
  borderRadius: MEDIA_RADIUS,
  backgroundColor: theme.deepBackground,
}));
const AddLabel = styled(Body)((theme) => ({
  marginBottom: 0,
  textAlign: 'center',
  color: theme.textButtonPrimary,
}));

/** The disc behind a button's icon, so that it is visible on any picture. */
const Disc = styled(View)({
  width: 34,
  height: 34,
  borderRadius: 17,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: withAlpha(colors.black, 55),
});

/** Puts a button on such a disc, if it is also used elsewhere without one. */
export const OnDisc = ({ children }: PropsWithChildren) => (
  <View style={{ alignItems: 'center', justifyContent: 'center' }}>
    <Disc style={{ position: 'absolute' }} />
    {children}
  </View>
);

/** The container for a picture's buttons. The first one is in the corner. */
export const MediaControls = styled(View)({
  position: 'absolute',
  top: 2,
  right: 2,
  flexDirection: 'row-reverse',
});

export const Inset = styled(View)({ marginHorizontal: MEDIA_INSET });
/** The container of the tile that opens a picker while there are no media. */
export const PickerWrap = styled(Inset)({ minHeight: 112, flexGrow: 1 });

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
