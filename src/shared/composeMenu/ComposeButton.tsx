import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import type { IconNames } from '@/model/drawings';
import { useTextScale } from '@/platform/texts';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { colors } from '@/shared/theme/colors';
import { floatingShadow } from '@/shared/theme/shadows';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';

/** What a rider can create. The names are those of the analytics events. */
export enum ComposeButtonKeys {
  EVENT = 'event',
  POST = 'post',
  TRACK = 'track',
  VIDEO = 'video',
  GIFT = 'gift',
  CLUB = 'club',
  INVITE = 'invite',
}

/** The heights of floating buttons. */
export const COMPOSE_SIZES = { xs: spacing(4), s: spacing(5), m: spacing(6), l: spacing(7), xl: spacing(8) };

interface ComposeButtonProps {
  name: ComposeButtonKeys;
  icon: IconNames;
  /** Without a label only the icon is shown. */
  label?: string;
  /** For a button without a label. */
  accessibilityLabel?: string;
  size?: keyof typeof COMPOSE_SIZES;
  onPress: () => void;
}

/** An entry of the compose menu, or a floating button that looks like one. */
export function ComposeButton({ name, icon, label, size = 'm', onPress, ...button }: ComposeButtonProps) {
  function press() {
    const screen = TopLevelNavigation.getActiveRoute()?.name;
    Analytics.logEvent(Prefixes.COMPOSE_BUTTON).selected().sendWithParameters({ name, screen });
    onPress();
  }
  return (
    <StyledComposeButton {...button} accessibilityRole="button" size={size} onPress={press}>
      {label ? <ComposeButtonLabel>{label}</ComposeButtonLabel> : null}
      <ComposeButtonIcon>
        <Icon name={icon} size={50} color={colors.white} />
      </ComposeButtonIcon>
    </StyledComposeButton>
  );
}

/** The pill of an entry, for a label and an icon. */
export const StyledComposeButton = styled(Touchable)<{ size: keyof typeof COMPOSE_SIZES }>(
  (theme, { size }) => ({
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 120,
    minHeight: COMPOSE_SIZES[size],
    borderRadius: COMPOSE_SIZES[size] / 2,
    backgroundColor: theme.buttonPrimary,
    ...floatingShadow,
  }),
);

/** The label to the left of the icon. It wraps between words, so the pill is as wide as the longest one needs. */
export function ComposeButtonLabel({ children }: { children: string }) {
  const scale = useTextScale(LARGE_TEXT_LIMIT);
  // A slash stays on the line of the word before it.
  const longestWord = Math.max(...children.split(/\s(?!\/)/).map(({ length }) => length));
  const width = scale * Math.max(LABEL_WIDTH, longestWord * CAPITAL_WIDTH + spacing(1));
  return (
    <LabelText maxFontSizeMultiplier={LARGE_TEXT_LIMIT} style={{ width }}>
      {children}
    </LabelText>
  );
}

const LABEL_WIDTH = 70;
/** Of a wide capital letter in the label's typeface. */
const CAPITAL_WIDTH = 8.5;
const LabelText = styled(BodySmall)({
  flexGrow: 1,
  marginBottom: 0,
  paddingLeft: spacing(1),
  textAlign: 'right',
  textTransform: 'uppercase',
  color: colors.white,
});
/** As wide as its drawing, and lower, so that it doesn't make the pill higher. */
export const ComposeButtonIcon = styled(View)({ width: 50, alignItems: 'center', marginVertical: -1 });
