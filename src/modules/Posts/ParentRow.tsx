/*
 * Renders a small line with an icon and a name that opens the place a post belongs to. The route
 * and its parameters come with the parent record and go to openDestination unchanged.
 */
import type { PostParent } from '@/model/records';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Label } from '@/shared/typography';
import { openDestination } from './openDestination';

/** The club or other place where a post was written, as a link. */
export function ParentRow({ parent }: { parent: PostParent }) {
  const { textLowContrast } = useTheme();
  const { data, navigationRoute, navigationParams } = parent;
  // A link needs both a text and a target, so without either the row is left out. A missing icon
  // only drops the icon.
  if (!data?.name || !navigationRoute) return null;
  return (
    <Line
      accessibilityRole="link"
      hitSlop={HIT_SLOP}
      onPress={() => openDestination(navigationRoute, navigationParams)}
    >
      {data.icon ? <Icon name={data.icon} size={26} color={textLowContrast} style={iconStyle} /> : null}
      <Name numberOfLines={1}>{data.name}</Name>
    </Line>
  );
}

/**
 * Small at the bottom, since the author's name follows directly below in AuthorRow and is a link
 * itself.
 */
const HIT_SLOP = { top: 12, bottom: 2 };
/** Compensates for the empty border of the icon. */
const iconStyle = { margin: -4 };
const Line = styled(Touchable)({ flexDirection: 'row', alignItems: 'center', gap: 4 });
const Name = styled(Label)((theme) => ({
  flexShrink: 1,
  marginBottom: 0,
  textTransform: 'uppercase',
  color: theme.textLowContrast,
}));
