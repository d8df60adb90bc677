/*
 * Fixes the name, size and colour of icons that recur in the application, so that callers choose
 * at most a style or a state. Everything is drawn by Icon. Colours come either from the fixed
 * palette or from the theme, and one icon takes its name from the holiday context.
 */
import type { StyleProp } from 'react-native';
import { IconNames } from '@/model/drawings';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { DrawingStyle } from './drawnIcons';
import { Icon } from './Icon';

interface IconStyle {
  style?: StyleProp<DrawingStyle>;
}

/** The icons below a post. */
function PostFooterIcon({ name, active }: { name: IconNames; active?: boolean }) {
  const { textDefault } = useTheme();
  return <Icon name={name} size={44} color={active ? colors.blue2 : textDefault} />;
}

/**
 * Only this footer icon has an active state; the others keep the default text colour.
 */
export const LikeIcon = ({ active }: { active?: boolean }) => (
  <PostFooterIcon name={IconNames.Like} active={active} />
);
export const CommentIcon = () => <PostFooterIcon name={IconNames.Comment} />;
export const ShareIcon = () => <PostFooterIcon name={IconNames.Share} />;

// In headers. The chevron's path points to the left.
export const ChevronDownIcon = ({ style }: IconStyle) => (
  <Icon
    name={IconNames.Chevron}
    size={50}
    color={colors.gray}
    style={[{ transform: [{ rotate: '270deg' }] }, style]}
  />
);
/**
 * The name changes with the holiday context, so it is read on each render.
 */
export const MessageIcon = ({ style }: IconStyle) => (
  <Icon name={useHolidayContext().chatIcon} size={50} color={colors.gray} style={style} />
);

interface ChevronRightIconProps extends IconStyle {
  size?: number;
  color?: string;
}

/** The chevron of rows that open another page. */
export function ChevronRightIcon({ size = 26, color, style }: ChevronRightIconProps) {
  const { textLowContrast } = useTheme();
  // A transform in the caller's style replaces this rotation, because the later style wins as a
  // whole and transforms are not merged.
  return (
    <Icon
      name={IconNames.Chevron}
      size={size}
      color={color ?? textLowContrast}
      style={[{ transform: [{ rotate: '180deg' }] }, style]}
    />
  );
}

/** White, for coloured backgrounds such as the actions behind a swiped row. */
const whiteIcon =
  (name: IconNames, defaultStyle?: DrawingStyle) =>
  ({ style = defaultStyle }: IconStyle) => <Icon name={name} size={40} color={colors.white} style={style} />;

/**
 * The margin is only the default of the style parameter: a caller that passes a style loses it and
 * has to repeat it.
 */
export const PencilIcon = whiteIcon(IconNames.Pencil, { marginRight: spacing(1) });
export const TrashIcon = whiteIcon(IconNames.Trash);
export const XIcon = whiteIcon(IconNames.X);

/** For the empty tile that adds something. */
export const PlusIcon = () => <Icon name={IconNames.Plus} size={64} color={useTheme().textLowContrast} />;
