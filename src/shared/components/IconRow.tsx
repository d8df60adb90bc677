/*
 * Renders a pressable row with an icon in a circle, a name, and a spinner at the end while the row
 * is busy.
 */
import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';
import { AVATAR_SIZES } from './Avatar';
import { ThemedActivityIndicator } from './spinners';

interface IconRowProps {
  icon: IconNames;
  name: string;
  onPress: () => void;
  /**
   * Only adds the spinner and the busy state for screen readers. `onPress` is still passed on, so
   * a caller that must not start twice has to check this itself.
   */
  isBusy?: boolean;
}

/** A row for items without a picture, such as places and hashtags. */
export function IconRow({ icon, name, onPress, isBusy }: IconRowProps) {
  const { textDefault } = useTheme();
  return (
    <Content accessibilityRole="button" aria-busy={isBusy} onPress={onPress}>
      <Circle>
        <Icon name={icon} color={textDefault} />
      </Circle>
      {/* Names of places may differ only at their end. */}
      <Name numberOfLines={2}>{name}</Name>
      {isBusy && <ThemedActivityIndicator />}
    </Content>
  );
}

const Content = styled(Touchable)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  paddingLeft: spacing(1),
  paddingBottom: spacing(2),
});
/**
 * Takes the width that the circle and the spinner leave, so a long name wraps instead of pushing
 * the spinner out.
 */
const Name = styled(Body)({ flex: 1, marginBottom: 0 });
/**
 * Sized like an `s` avatar, with half of that as the radius to make it round.
 */
const Circle = styled(View)((theme) => ({
  width: AVATAR_SIZES.s,
  height: AVATAR_SIZES.s,
  borderRadius: AVATAR_SIZES.s / 2,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: withAlpha(theme.border, '70'),
}));
