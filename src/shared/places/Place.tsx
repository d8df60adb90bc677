/*
 * Draws one pressable row: an icon in a circle, the name, and a spinner while the place is
 * loading. It holds no state; the parent decides what is busy and what a press does. The typed
 * text goes on to `PlaceName`, which highlights its first occurrence regardless of case: "er" in
 * "Bern" gives "B", a highlighted "er" and "n".
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { PlaceName } from './PlaceName';

export interface PlaceProps {
  name: string;
  onPress: () => void;
  /** What the rider typed to find it. */
  typed?: string;
  /**
   * Only adds the spinner and the accessibility state. The row still reacts to presses, so
   * `onPress` has to cope with repeated calls.
   */
  isBusy?: boolean;
  icon?: IconNames;
}

/** A place in a list, or what is found in the same way. */
export function Place({ name, onPress, typed, isBusy, icon = IconNames['Map-pin'] }: PlaceProps) {
  const { textDefault } = useTheme();
  return (
    <Content accessibilityRole="button" aria-busy={isBusy} onPress={onPress}>
      <Circle>
        <Icon name={icon} color={textDefault} />
      </Circle>
      <PlaceName name={name} typed={typed} />
      {isBusy && <ThemedActivityIndicator />}
    </Content>
  );
}

// Looks like the row of a rider.
const Content = styled(TouchableOpacity)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  marginHorizontal: spacing(2),
  paddingVertical: spacing(1.5),
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
}));
/**
 * Half the side as radius makes the square round.
 */
const Circle = styled(View)((theme) => ({
  width: AVATAR_SIZES.s,
  height: AVATAR_SIZES.s,
  borderRadius: AVATAR_SIZES.s / 2,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: withAlpha(theme.border, '70'),
}));
