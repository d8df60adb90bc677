import type { ReactNode } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { FieldButton } from './FieldButton';
import { Input, type InputProps } from './Input';

interface ClearableInputProps extends InputProps {
  onClear: () => void;
  /** Shown at the field's right end, after the clear button. */
  children?: ReactNode;
}

/** A text field with a clear button. */
export function ClearableInput({ onClear, children, ...input }: ClearableInputProps) {
  return (
    <Input
      Icon={
        <>
          {input.value ? (
            <FieldButton
              icon={IconNames.X}
              label={I18n.t('client.components.formInput.clear')}
              onPress={onClear}
            />
          ) : null}
          {children}
        </>
      }
      {...input}
    />
  );
}
