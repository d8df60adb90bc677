import type { StyleProp } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TextButton } from '@/shared/components/buttons';
import { Touchable } from '@/shared/components/Touchable';
import type { DrawingStyle } from '@/shared/icons/drawnIcons';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface CheckButtonProps {
  onPress: () => void;
  disabled?: boolean;
  disabledColor?: string;
}

interface SaveButtonProps extends CheckButtonProps {
  isLoading?: boolean;
  /** The title while saving, instead of "Saving...". */
  titleLoading?: string;
}

/** Saves a form. Shown on the right of its header. */
export function SaveButton({ isLoading, titleLoading, ...button }: SaveButtonProps) {
  if (!isLoading) return <CheckButton {...button} />;
  const title = titleLoading ?? I18n.t('client.components.headerSaveButton.saving');
  return <TextButton {...button} size="sm" title={title} disabled />;
}

export const CheckButton = ({ disabled, disabledColor, onPress }: CheckButtonProps) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.components.headerActionButton.defaultAction')}
    disabled={disabled}
    onPress={onPress}
  >
    <CheckIcon disabled={disabled} disabledColor={disabledColor} />
  </Touchable>
);

interface CheckIconProps {
  disabled?: boolean;
  disabledColor?: string;
  style?: StyleProp<DrawingStyle>;
}

export function CheckIcon({ disabled, disabledColor, style }: CheckIconProps) {
  const { textButtonDisabled, buttonSecondary } = useTheme();
  return (
    <Icon
      name={IconNames.Check}
      size={50}
      color={disabled ? (disabledColor ?? textButtonDisabled) : buttonSecondary}
      style={style}
    />
  );
}
