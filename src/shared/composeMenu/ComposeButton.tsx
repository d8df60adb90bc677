import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import type { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { colors } from '@/shared/theme/colors';
import { floatingShadow } from '@/shared/theme/shadows';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBold } from '@/shared/typography';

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
    <Pill {...button} accessibilityRole="button" size={size} hasLabel={Boolean(label)} onPress={press}>
      {label ? <PillLabel>{label}</PillLabel> : null}
      <PillIcon>
        <Icon name={icon} size={50} color={colors.white} />
      </PillIcon>
    </Pill>
  );
}

interface PillProps {
  size: keyof typeof COMPOSE_SIZES;
  hasLabel: boolean;
}
const Pill = styled(Touchable)<PillProps>((theme, { size, hasLabel }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-end',
  alignSelf: hasLabel ? undefined : 'flex-end',
  minHeight: COMPOSE_SIZES[size],
  borderRadius: COMPOSE_SIZES[size] / 2,
  backgroundColor: theme.buttonPrimary,
  ...floatingShadow,
}));
const Label = (props: React.ComponentProps<typeof InterstateBold>) => (
  <InterstateBold maxFontSizeMultiplier={LARGE_TEXT_LIMIT} {...props} />
);
/** The label to the left of the icon. */
export const PillLabel = styled(Label)({
  flexShrink: 1,
  paddingLeft: spacing(2.5),
  fontSize: 15,
  lineHeight: 18,
  textAlign: 'right',
  textTransform: 'uppercase',
  color: colors.white,
});
const PillIcon = styled(View)({ width: 50, alignItems: 'center' });
