import { TouchableOpacity, View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Button, type ButtonProps } from './buttons';

interface PillProps extends ButtonProps {
  active?: boolean;
  /** Shows a cross, which calls `onPress` as the pill itself does. */
  removeable?: boolean;
}

/** A flat chip: a choice that is made or can be made. */
export function Pill({ active, removeable, ...button }: PillProps) {
  const theme = useTheme();
  return (
    <View>
      <Button
        textBtn
        color={theme.textNegativeHighContrast}
        bgColor={active ? theme.buttonSecondary : theme.buttonFaint}
        viewStyles={{ borderRadius: 20 }}
        {...button}
      />
      {removeable && (
        <Remove onPress={button.onPress}>
          <Icon name={IconNames.X} size={16} color={colors.white} />
        </Remove>
      )}
    </View>
  );
}

const Remove = styled(TouchableOpacity)({ position: 'absolute', top: 1, right: 3 });
