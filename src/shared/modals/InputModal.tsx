import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { InlineActionButton, TextButton } from '@/shared/components/buttons';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Input, type InputProps } from '@/shared/forms/Input';
import { Lockable } from '@/shared/forms/Lockable';
import type { LengthBounds } from '@/shared/forms/validators';
import { toYearsRiding } from '@/shared/profile/yearsRiding';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';
import { AlertModal } from './AlertModal';

interface InputModalProps<Edited extends object>
  extends Omit<InputProps, 'value' | 'onChangeText' | 'validator' | 'validatorParams' | 'onValidityChange'> {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  label: string;
  /** The edited object, and the name of the edited field. */
  obj: Edited;
  propertyKey: keyof Edited & string;
  /** Gets only that field, and only if it has changed. Afterwards the modal closes, even after a failure. */
  onSave: (changes: Partial<Edited>) => Promise<unknown>;
  onSaveError: (error: unknown) => void;
  validatorType?: 'length';
  validatorParams?: LengthBounds;
}

/** A modal card with a single field. */
export const InputModal = <Edited extends object>({ visible, ...editor }: InputModalProps<Edited>) =>
  visible && <Editor key={editor.propertyKey} {...editor} />;

/** Keeps the text outside of the card, whose content is unmounted while another screen covers it. */
function Editor<Edited extends object>({
  setVisible,
  obj,
  propertyKey,
  onSave,
  onSaveError,
  validatorType,
  validatorParams,
  ...field
}: Omit<InputModalProps<Edited>, 'visible'>) {
  const [original] = useState<unknown>(obj[propertyKey]);
  const [value, setValue] = useState(original);
  const [isValid, setValid] = useState(true);
  const [isSaving, setSaving] = useState(false);
  const close = () => setVisible(false);

  // The rider may close the card while it is saving, and open it again.
  const isOpen = useRef(true);
  useEffect(
    () => () => {
      isOpen.current = false;
    },
    [],
  );

  async function save() {
    if (!isValid || isSaving) return;
    if (checkObjectsAreEqual(value, original)) return close();
    setSaving(true);
    try {
      await onSave({ [propertyKey]: value } as Partial<Edited>);
    } catch (error) {
      onSaveError(error);
    }
    if (isOpen.current) close();
  }

  const { parse, ...inputProps } = fieldKinds[propertyKey] ?? {
    validator: validatorType,
    validatorParams,
  };
  return (
    <AlertModal
      label={field.label}
      onClose={close}
      footer={
        <Buttons>
          {isSaving ? (
            <ThemedActivityIndicator />
          ) : (
            <>
              <TextButton size="sm" title={I18n.t('client.profileV2.editModal.cancel')} onPress={close} />
              <InlineActionButton title={I18n.t('client.profileV2.editModal.save')} onPress={save} />
            </>
          )}
        </Buttons>
      }
    >
      <Content>
        <Lockable isLocked={isSaving}>
          <Input
            autoFocus
            returnKeyType="done"
            onSubmitEditing={save}
            {...inputProps}
            {...field}
            value={String(value ?? '')}
            onChangeText={(text) => setValue(parse ? parse(text) : text)}
            onValidityChange={setValid}
          />
        </Lockable>
      </Content>
    </AlertModal>
  );
}

interface FieldKind extends Pick<InputProps, 'validator' | 'validatorParams' | 'keyboardType' | 'multiline'> {
  /** Converts the typed text into the value. */
  parse?: (text: string) => unknown;
}

/** The fields of a profile that need a special input. */
const fieldKinds: Readonly<Partial<Record<string, FieldKind>>> = {
  yearsRiding: { keyboardType: 'number-pad', parse: toYearsRiding },
  bio: { multiline: true },
  username: { validator: 'username' },
};

const Content = styled(View)({ padding: spacing(2), paddingBottom: 0 });
const Buttons = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-end',
  minHeight: spacing(6),
  marginHorizontal: spacing(2),
  marginBottom: spacing(2),
});
