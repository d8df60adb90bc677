import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { pressedBySpace } from '@/platform/spaceKey';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { type FormControlSpace, FormControlWrap } from './formControls';

interface CheckboxProps extends FormControlSpace {
  checked: boolean;
  onPress: () => void;
  /** What the rider agrees to. It may contain links, so only the box can be pressed. */
  children: ReactNode;
  /** The label for screen readers, if `children` are more than a text. */
  accessibilityLabel?: string;
}

export function Checkbox({ checked, onPress, children, accessibilityLabel, ...space }: CheckboxProps) {
  return (
    <FormControlWrap {...space}>
      <Row>
        <Box
          accessibilityRole="checkbox"
          aria-checked={checked}
          accessibilityLabel={accessibilityLabel ?? (typeof children === 'string' ? children : undefined)}
          onPress={onPress}
          {...pressedBySpace(onPress)}
        >
          <Icon
            name={checked ? IconNames['Check-filled'] : IconNames['Check-unchecked']}
            size={26}
            color={colors.blue}
          />
        </Box>
        <Text>{children}</Text>
      </Row>
    </FormControlWrap>
  );
}

const Row = styled(View)({ flexDirection: 'row', alignItems: 'center' });
const Box = styled(IconTouchArea)({
  // Aligns the icon with the fields above and below it.
  marginLeft: -12,
});
const Text = styled(Body)({
  flex: 1,
  marginBottom: 0,
  // The icon ends 9 points before its touch area does.
  marginLeft: spacing(1) - 9,
  // Keeps a distance to the next checkbox when the text is higher than the box.
  paddingVertical: spacing(0.5),
});
