import { type ButtonProps, TextButton } from '@/shared/components/buttons';
import { withName } from '@/shared/utilities/names';

interface RiderRowButtonProps extends Pick<ButtonProps, 'title' | 'color' | 'disabled' | 'onPress'> {
  username: string;
}

/**
 * The button at the end of a rider's row. Screen readers also say the rider's name, since all rows have the same title.
 */
export const RiderRowButton = ({ username, ...button }: RiderRowButtonProps) => (
  <TextButton
    size="sm"
    accessibilityLabel={withName(button.title, username)}
    viewStyles={{ paddingRight: 0 }}
    {...button}
  />
);
