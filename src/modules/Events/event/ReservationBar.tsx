/*
 * Draws a bar of radio buttons, one for each reservation option, and reports a press through the
 * callback. It keeps no selection of its own: a press shows only when the parent passes the new
 * value. The labels and their order come from the list of options, the icons and colours from a
 * table looked up by status.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ReservationStatus } from '@/model/entities';
import { pressedBySpace } from '@/platform/spaceKey';
import { useTextScale } from '@/platform/texts';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Label } from '@/shared/typography';
import { listReservationOptions } from './useReservation';

interface ReservationBarProps {
  /**
   * With null no button is checked, since no status equals it.
   */
  value: ReservationStatus | null;
  /**
   * Called on each press, also for the option that is already selected, so the receiver has to
   * deal with repeats.
   */
  onSelect: (status: ReservationStatus) => void;
}

/** Shows the rider's reservation and the others to choose from. It stays at the bottom of the screen. */
export function ReservationBar({ value, onSelect }: ReservationBarProps) {
  const { bottom } = useSafeAreaInsets();
  const { textDefault } = useTheme();
  // All buttons have the same width, unless large texts make long words need more.
  const flexBasis = useTextScale() > 1 ? 'auto' : 0;
  // The bottom padding is the larger of the safe area and `spacing(1)`, not their sum, so a phone
  // without an inset still has some space under the buttons.
  return (
    <Bar
      role="radiogroup"
      aria-label={I18n.t('client.events.rsvpButton')}
      style={{ paddingBottom: Math.max(bottom, spacing(1)) }}
    >
      {listReservationOptions().map(({ status, label }) => {
        const isSelected = status === value;
        const optionStyle = optionStyles[status];
        const color = isSelected ? optionStyle.color : textDefault;
        // One function serves both a press and the space key, so that they do the same.
        const select = () => onSelect(status);
        return (
          <Option
            key={status}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={select}
            {...pressedBySpace(select)}
            style={[
              { flexBasis },
              isSelected && { borderColor: optionStyle.background, backgroundColor: optionStyle.background },
            ]}
          >
            <Icon name={optionStyle.icon} size={28} color={isSelected ? color : optionStyle.iconColor} />
            <Label
              mb={0}
              align="center"
              numberOfLines={2}
              maxFontSizeMultiplier={BAR_TEXT_LIMIT}
              style={{ color }}
            >
              {label}
            </Label>
          </Option>
        );
      })}
    </Bar>
  );
}

/**
 * Each status in the list of options needs an entry, or reading its colours would throw while
 * rendering. `color` is for the text and the icon on the filled `background`, and `iconColor` for
 * the icon while the option isn't selected. These colours don't change with the theme.
 */
const optionStyles = {
  [ReservationStatus.ACCEPTED]: {
    icon: IconNames.Check,
    iconColor: colors.green2,
    background: colors.green3,
    color: colors.white,
  },
  [ReservationStatus.INTERESTED]: {
    icon: IconNames.Eye,
    iconColor: colors.yellow2,
    background: colors.yellow1,
    color: colors.black,
  },
  [ReservationStatus.DECLINED]: {
    icon: IconNames.X,
    iconColor: colors.red1,
    background: colors.red2,
    color: colors.white,
  },
};

const Bar = styled(View)((theme) => ({
  flexDirection: 'row',
  gap: spacing(1),
  paddingTop: spacing(1),
  paddingHorizontal: spacing(1),
  borderTopWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
  backgroundColor: theme.background,
}));
/**
 * With a basis of 0, three buttons get a third each of the width that the gaps and padding leave.
 * With 'auto' they start from the width of their texts and share only the rest. The border is
 * there in both states and only changes its colour, so selecting an option doesn't shift the
 * layout.
 */
const Option = styled(Touchable)((theme) => ({
  flexGrow: 1,
  flexShrink: 1,
  minWidth: 64,
  minHeight: 56,
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: spacing(0.5),
  paddingHorizontal: spacing(0.5),
  borderWidth: 1,
  borderRadius: 8,
  borderColor: theme.buttonFaint,
  backgroundColor: theme.deepBackground,
}));
