import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { FieldButton } from './FieldButton';
import { Input, type InputProps } from './Input';

/** A text field that offers to be emptied. */
export function ClearableInput({ onClear, ...input }: InputProps & { onClear: () => void }) {
  return (
    <Input
      Icon={
        input.value ? (
          <FieldButton
            icon={IconNames.X}
            label={I18n.t('client.components.formInput.clear')}
            onPress={onClear}
          />
        ) : undefined
      }
      {...input}
    />
  );
}
