import type { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { LabelSmall } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { Option, UnderRow } from './swipeRowParts';

export const ACTION_BTN_WIDTH = 100;

interface ActionableButtonProps {
  icon: IconNames;
  label: string;
  /** The name of the row's subject, for screen readers. */
  of?: string;
  isDestructive?: boolean;
  onPress: () => void;
  /** How long the row stays open after the press, in milliseconds. */
  closesAfter?: number;
}

/** An action behind a swiped row, with an icon and a label. */
export function ActionableButton({ icon, label, of, isDestructive, ...option }: ActionableButtonProps) {
  const { textButtonInline, iconDefault, textDefault, transparent } = useTheme();
  return (
    <Option label={withName(label, of)} background={transparent} width={ACTION_BTN_WIDTH} {...option}>
      <Icon name={icon} color={isDestructive ? textButtonInline : iconDefault} />
      <LabelSmall style={{ marginTop: spacing(0.5), color: isDestructive ? textButtonInline : textDefault }}>
        {label}
      </LabelSmall>
    </Option>
  );
}

/** Holds the buttons at the row's right end. */
export const ActionableButtonsWrap = UnderRow;
