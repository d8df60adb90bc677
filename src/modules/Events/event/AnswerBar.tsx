/*
 * Draws the possible answers to an event as a group of radio buttons. The bar keeps no state:
 * `value` marks the chosen answer and a press only calls `onChoose`, so the mark moves once the
 * parent passes a new `value`. `listAnswers` gives the order and the labels, and `looks` adds icon
 * and colors by status.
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
import { listAnswers } from './useReservation';

/**
 * With `null` no button is marked, since it equals no status.
 */
interface AnswerBarProps {
  value: ReservationStatus | null;
  onChoose: (answer: ReservationStatus) => void;
}

/** The rider's answer to the event. It stays at the bottom of the screen. */
export function AnswerBar({ value, onChoose }: AnswerBarProps) {
  // A bottom inset larger than one spacing unit replaces the padding and isn't added to it.
  // Without an inset, that unit still keeps the buttons off the edge.
  const { bottom } = useSafeAreaInsets();
  const { textDefault } = useTheme();
  // All buttons have the same width, unless large texts make long words need more.
  const flexBasis = useTextScale() > 1 ? 'auto' : 0;
  return (
    <Bar
      role="radiogroup"
      aria-label={I18n.t('client.events.rsvpButton')}
      style={{ paddingBottom: Math.max(bottom, spacing(1)) }}
    >
      {listAnswers().map(({ status, label }) => {
        const isChosen = status === value;
        const look = looks[status];
        // The text of a chosen answer must be readable on its filled ground, such as black on
        // yellow. The others stand on the theme's background and take its text color.
        const color = isChosen ? look.color : textDefault;
        // Shared by presses and the space key, so that both do the same. It also runs for the
        // answer that is already chosen.
        const choose = () => onChoose(status);
        return (
          <Answer
            key={status}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={choose}
            {...pressedBySpace(choose)}
            style={[{ flexBasis }, isChosen && { borderColor: look.ground, backgroundColor: look.ground }]}
          >
            <Icon name={look.icon} size={28} color={isChosen ? color : look.hint} />
            <Label
              mb={0}
              align="center"
              numberOfLines={2}
              maxFontSizeMultiplier={BAR_TEXT_LIMIT}
              style={{ color }}
            >
              {label}
            </Label>
          </Answer>
        );
      })}
    </Bar>
  );
}

/**
 * `hint` colors the icon of an answer that isn't chosen. `ground` fills a chosen one, and `color`
 * is then for its icon and text. A status in `listAnswers` without an entry here would make the
 * rendering throw.
 */
const looks = {
  [ReservationStatus.ACCEPTED]: {
    icon: IconNames.Check,
    hint: colors.green2,
    ground: colors.green3,
    color: colors.white,
  },
  [ReservationStatus.INTERESTED]: {
    icon: IconNames.Eye,
    hint: colors.yellow2,
    ground: colors.yellow1,
    color: colors.black,
  },
  [ReservationStatus.DECLINED]: {
    icon: IconNames.X,
    hint: colors.red1,
    ground: colors.red2,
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
 * The border is there before an answer is chosen too, so choosing changes its color but not the
 * size of the button.
 */
const Answer = styled(Touchable)((theme) => ({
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
