import { View } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { raised } from '@/shared/theme/shadows';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { OverpassReg } from '@/shared/typography';

interface MapTouchablePillProps {
  text: string;
  onPress?: () => void;
  /** Only says something. */
  disabled?: boolean;
}

/** A word at the top of a map. */
export const MapTouchablePill = ({ text, onPress, disabled }: MapTouchablePillProps) => (
  <Place>
    <Touchable
      accessibilityRole={disabled ? undefined : 'button'}
      accessibilityLiveRegion="polite"
      disabled={disabled}
      onPress={onPress}
      hitSlop={spacing(1)}
    >
      <Face>
        <Label>{text}</Label>
      </Face>
    </Touchable>
  </Place>
);

const Place = styled(View)({
  position: 'absolute',
  top: spacing(2),
  left: 0,
  right: 0,
  alignItems: 'center',
  pointerEvents: 'box-none',
});
const Face = styled(View)({
  justifyContent: 'center',
  minHeight: 32,
  paddingHorizontal: spacing(2),
  borderRadius: 20,
  // White on it can be read on the night map, too.
  backgroundColor: colors.blue3,
  ...raised,
});
const Label = styled(OverpassReg)({ fontSize: 14, lineHeight: 18, color: colors.white });
