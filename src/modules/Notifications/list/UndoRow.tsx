import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Label } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';

interface UndoRowProps {
  /** Says what was done. */
  strings: string;
  /** The label of the undo button. */
  action: string;
  /** The notification's author and text, for screen readers. */
  of?: string;
  onPress: () => void;
  height: number;
}

/** Replaces a deleted row while the deletion can be undone. */
export function UndoRow({ strings, action, of, onPress, height }: UndoRowProps) {
  const { textButtonPrimary } = useTheme();
  const press = () => {
    // The notification returns to where the finger is: a second tap would open it.
    blockDoubleTap();
    onPress();
  };
  return (
    <Line
      accessibilityRole="button"
      accessibilityLabel={withName(action, of)}
      onPress={press}
      style={{ height }}
    >
      <IconColumn>
        <Icon name={IconNames.Undo} size={32} />
      </IconColumn>
      <Label mb={0} style={{ flex: 1 }}>
        {strings}
      </Label>
      <Label mb={0} textTransform="uppercase" style={{ color: textButtonPrimary }}>
        {action}
      </Label>
    </Line>
  );
}

const Line = styled(Touchable)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2.5),
  paddingHorizontal: spacing(2),
});
/** As wide as the pictures of the rows around it. */
const IconColumn = styled(View)({ width: AVATAR_SIZES.s, alignItems: 'center' });
