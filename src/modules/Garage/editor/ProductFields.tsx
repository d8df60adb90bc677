import { useEffect, useEffectEvent, useRef } from 'react';
import type { TextInput } from 'react-native';
import { I18n } from '@/localization';
import type { Gear, Mod } from '@/model/records';
import { Fields } from '@/shared/forms/formControls';
import { Input } from '@/shared/forms/Input';
import { useForm } from '@/shared/forms/useForm';

type Texts = Pick<Gear | Mod, 'name' | 'description'>;

interface Props<Product extends Texts> {
  /** What the form starts with. */
  product: Product;
  /** Takes an updater: a function from the previous product to the next one. */
  setProduct: (change: (previous: Product) => Product) => void;
  /** Called on mount, and whenever the form becomes valid or invalid. */
  onValidate: (isValid: boolean) => void;
}

/** The fields for the name and the description of an upgrade, an accessory or a piece of gear. */
export function ProductFields<Product extends Texts>({ product, setProduct, onValidate }: Props<Product>) {
  const { serializedValues, fields, formState, handleChange } = useForm<Texts>(
    {
      name: { initialValue: product.name, validator: 'required' },
      description: { initialValue: product.description, validator: 'required' },
    },
    (key, value) => setProduct((previous) => ({ ...previous, [key]: value })),
  );
  const description = useRef<TextInput>(null);
  const reportValidity = useEffectEvent(onValidate);
  useEffect(() => reportValidity(formState.isValid), [formState.isValid]);

  const getFieldProps = (key: keyof Texts) => ({
    label: I18n.t(`client.profileV2.labels.${key}`),
    value: serializedValues[key],
    onChangeText: handleChange(key),
    // Shown as soon as the rider has emptied the field, and not before.
    errorMessage: fields[key].isTouched ? formState.errors[key] : undefined,
  });
  return (
    <Fields>
      <Input
        {...getFieldProps('name')}
        enterKeyHint="next"
        submitBehavior="submit"
        onSubmitEditing={() => description.current?.focus()}
      />
      <Input {...getFieldProps('description')} ref={description} multiline numberOfLines={3} />
    </Fields>
  );
}
