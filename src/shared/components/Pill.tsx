import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Button, type ButtonProps } from './buttons';

interface PillProps extends ButtonProps {
  active?: boolean;
  /** Shows a cross: a press removes the pill. */
  removeable?: boolean;
}

/** A filled chip, for a filter or for what was chosen from a dropdown. Suggestions within a form are `Chip`s. */
export function Pill({ active, removeable, ...button }: PillProps) {
  const theme = useTheme();
  const color = active ? colors.white : theme.textHighContrast;
  return (
    <Button
      textBtn
      checked={removeable ? undefined : active}
      color={color}
      bgColor={active ? colors.blue3 : theme.buttonFaint}
      viewStyles={{ borderRadius: 20 }}
      {...button}
    >
      {removeable && (
        <Cross>
          <Icon name={IconNames.X} size={16} color={color} />
        </Cross>
      )}
    </Button>
  );
}

const Cross = styled(View)({ position: 'absolute', top: 1, right: 3 });
