import { StyleSheet, View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { AVATAR_SIZES } from './Avatar';
import { HighlightedName } from './HighlightedName';
import { ThemedActivityIndicator } from './spinners';

interface IconRowProps {
  icon: IconNames;
  name: string;
  onPress: () => void;
  /** The search text, highlighted in the name. */
  query?: string;
  isBusy?: boolean;
}

/** A row for items without a picture, such as places and hashtags. Matches the rows of riders. */
export function IconRow({ icon, name, onPress, query, isBusy }: IconRowProps) {
  const { textDefault } = useTheme();
  return (
    <Content accessibilityRole="button" aria-busy={isBusy} onPress={onPress}>
      <Circle>
        <Icon name={icon} color={textDefault} />
      </Circle>
      <HighlightedName name={name} query={query} />
      {isBusy && <ThemedActivityIndicator />}
    </Content>
  );
}

const Content = styled(Touchable)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  marginHorizontal: spacing(2),
  paddingVertical: spacing(1.5),
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
}));
const Circle = styled(View)((theme) => ({
  width: AVATAR_SIZES.s,
  height: AVATAR_SIZES.s,
  borderRadius: AVATAR_SIZES.s / 2,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: withAlpha(theme.border, '70'),
}));
