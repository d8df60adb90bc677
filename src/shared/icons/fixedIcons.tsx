import type { StyleProp } from 'react-native';
import { IconNames } from '@/model/drawings';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { colors } from '@/shared/theme/colors';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { DrawingStyle } from './drawnIcons';
import { Icon } from './Icon';

interface IconStyle {
  style?: StyleProp<DrawingStyle>;
}

/** Below a post: as quiet as the counts beside them, so that the post itself and a like stand out. */
function BelowPost({ name, active }: { name: IconNames; active?: boolean }) {
  const { textButtonSecondary } = useTheme();
  return <Icon name={name} size={40} color={active ? colors.blue2 : textButtonSecondary} />;
}

export const LikeIcon = ({ active }: { active?: boolean }) => (
  <BelowPost name={IconNames.Like} active={active} />
);
export const CommentIcon = () => <BelowPost name={IconNames.Comment} />;
export const ShareIcon = () => <BelowPost name={IconNames.Share} />;

// In headers. The drawing of the chevron points to the left.
export const ChevronDownIcon = ({ style }: IconStyle) => (
  <Icon
    name={IconNames.Chevron}
    size={50}
    color={colors.gray}
    style={[{ transform: [{ rotate: '270deg' }] }, style]}
  />
);
export const MessageIcon = ({ style }: IconStyle) => (
  <Icon name={useHolidayContext().chatIcon} size={50} color={colors.gray} style={style} />
);

interface OnwardsIconProps extends IconStyle {
  size?: number;
  color?: string;
}

/** Beside what leads on when it is pressed. */
export function OnwardsIcon({ size = 26, color, style }: OnwardsIconProps) {
  const { textLowContrast } = useTheme();
  return (
    <Icon
      name={IconNames.Chevron}
      size={size}
      color={color ?? textLowContrast}
      style={[{ transform: [{ rotate: '180deg' }] }, style]}
    />
  );
}

/** White, for coloured boxes such as those behind a row that is swiped. */
const onColor =
  (name: IconNames) =>
  ({ style }: IconStyle) => <Icon name={name} size={40} color={colors.white} style={style} />;

export const PencilIcon = onColor(IconNames.Pencil);
export const TrashIcon = onColor(IconNames.Trash);
export const XIcon = onColor(IconNames.X);

/** On an empty tile that something can be added to. */
export const PlusIcon = () => <Icon name={IconNames.Plus} size={64} color={useTheme().textLowContrast} />;
