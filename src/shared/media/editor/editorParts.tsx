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
import { scaleImageHeight } from '../sizes';

/** Media in an editor stand in line with its texts. */
export const MEDIA_INSET = spacing(2);
export const MEDIA_RADIUS = spacing(1.5);

/** Of a picture or a video that stands alone: as wide as the texts, in its own shape. */
export function insetSize(shape: Size): Size {
  const [breadth, length] = scaleImageHeight(shape.width, shape.height);
  const width = breadth - 2 * MEDIA_INSET;
  return { width, height: (length * width) / breadth };
}

interface AddMediaProps {
  onPress: () => void;
  /** What can be added. */
  icon?: IconNames;
  label?: string;
}

/** Opens a picker: as large as the room that it has. */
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
  /** Which of several pictures it is for, for who can't see them. */
  name?: string;
  onPress: () => void;
}

export const RemoveMedia = ({ name, onPress }: ControlProps) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={withName(I18n.t('client.components.actionsheet.defaultDelete'), name)}
    onPress={() => {
      // The next picture comes under the finger, and a second tap would take that out as well.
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

/** Whether the picture is one of a gallery, or stands alone in a shape of its own. */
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

/** Keeps a button's drawing in sight on any picture. */
const Disc = styled(View)({
  width: 34,
  height: 34,
  borderRadius: 17,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: withAlpha(colors.black, 55),
});

/** Keeps a button in sight that also stands elsewhere. */
export const OnDisc = ({ children }: PropsWithChildren) => (
  <View style={{ alignItems: 'center', justifyContent: 'center' }}>
    <Disc style={{ position: 'absolute' }} />
    {children}
  </View>
);

/** Holds the buttons of a picture, the first of them in its corner. */
export const MediaControls = styled(View)({
  position: 'absolute',
  top: 2,
  right: 2,
  flexDirection: 'row-reverse',
});

export const Inset = styled(View)({ marginHorizontal: MEDIA_INSET });
/** Holds a tile that opens a picker, where there is nothing yet. */
export const PickerWrap = styled(Inset)({ minHeight: 112, flexGrow: 1 });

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
