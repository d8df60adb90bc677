import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';

interface PlaceProps {
  name: string;
  onPress: () => void;
}

/** A row of a list of places. */
export function Place({ name, onPress }: PlaceProps) {
  const { textDefault } = useTheme();
  return (
    <Content accessibilityRole="button" onPress={onPress}>
      <ItemIcon>
        <Icon name={IconNames.LocationOn} color={textDefault} />
      </ItemIcon>
      <Name numberOfLines={1}>{name}</Name>
    </Content>
  );
}

/** The round ground of a drawing that begins a row, as large as a rider's picture there. */
export const ItemIcon = ({ children }: { children: ReactNode }) => <Circle>{children}</Circle>;

const Content = styled(Pressable)({ flexDirection: 'row', alignItems: 'center', marginBottom: spacing(2) });
const Circle = styled(View)((theme) => ({
  width: AVATAR_SIZES.s,
  height: AVATAR_SIZES.s,
  borderRadius: AVATAR_SIZES.s / 2,
  alignItems: 'center',
  justifyContent: 'center',
  marginLeft: spacing(1),
  marginRight: spacing(2),
  backgroundColor: withAlpha(theme.border, '70'),
}));
const Name = styled(Body)({ flex: 1, marginBottom: 0 });
