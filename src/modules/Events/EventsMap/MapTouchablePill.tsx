import { View } from 'react-native';
import { TouchArea } from '@/shared/components/touchAreas';
import { colors } from '@/shared/theme/colors';
import { floatingShadow } from '@/shared/theme/shadows';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { OverpassReg } from '@/shared/typography';

interface MapTouchablePillProps {
  text: string;
  onPress?: () => void;
  /** Only shows a text and cannot be pressed. */
  disabled?: boolean;
}

/** A message at the top of a map. */
export const MapTouchablePill = ({ text, onPress, disabled }: MapTouchablePillProps) => (
  <PillFrame>
    <TouchArea
      accessibilityRole={disabled ? undefined : 'button'}
      accessibilityLiveRegion="polite"
      disabled={disabled}
      onPress={onPress}
    >
      <Pill>
        <PillText>{text}</PillText>
      </Pill>
    </TouchArea>
  </PillFrame>
);

/** Centres a pill at the top of the map. */
export const PillFrame = styled(View)({
  position: 'absolute',
  // The visible pill starts 16 points below the edge; its touch area starts above that.
  top: spacing(2) - 6,
  left: 0,
  right: 0,
  alignItems: 'center',
  pointerEvents: 'box-none',
});
export const Pill = styled(View)({
  justifyContent: 'center',
  minHeight: 32,
  paddingHorizontal: spacing(2),
  borderRadius: 20,
  // Keeps the white text readable on the dark map, too.
  backgroundColor: colors.blue3,
  ...floatingShadow,
});
export const PillText = styled(OverpassReg)({
  paddingVertical: spacing(0.5),
  fontSize: 14,
  lineHeight: 18,
  textAlign: 'center',
  color: colors.white,
});
