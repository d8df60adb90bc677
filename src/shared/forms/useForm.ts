/*
 * Keeps all fields of a form in one state object and derives the values, the errors and the
 * overall validity from it on each render. Every field carries its validator, built on the first
 * render. A change runs that validator and stores its verdict together with the new value, so the
 * two cannot diverge.
 */
import { useState } from 'react';
import { type LengthBounds, type Validator, ValidatorBuilder, type ValidatorKind } from './validators';

interface FieldDescription<Value> {
  readonly initialValue?: Value;
  /** Without one every value is valid. */
  readonly validator?: ValidatorKind;
  /**
   * A "length" rule without bounds refuses every value.
   */
  readonly validatorParams?: LengthBounds;
}

interface Field<Value> {
  readonly value: Value;
  /**
   * Stays true after the first change, even if the old value is entered again.
   */
  readonly isTouched: boolean;
  readonly isValid: boolean;
  readonly validator?: Validator;
}

type Fields<Values> = { readonly [Key in keyof Values]: Field<Values[Key]> };

/**
 * The state of a form: its values and their errors. There are errors even before the rider touches a field. The initial
 * values are read only once, so render the form after its data has loaded.
 */
export function useForm<Values extends object>(
  description: { readonly [Key in keyof Values]: FieldDescription<Values[Key]> },
  onChange?: <Key extends keyof Values>(key: Key, value: Values[Key]) => void,
) {
  const [fields, setFields] = useState(() => {
    const initialFields = Object.entries<FieldDescription<unknown>>(description).map(([key, field]) => [
      key,
      createField(field),
    ]);
    return Object.fromEntries(initialFields) as Fields<Values>;
  });

  const handleChange =
    <Key extends keyof Values>(key: Key) =>
    (value: Values[Key]): void => {
      // Runs outside the state updater, which React may call twice.
      onChange?.(key, value);
      // Starts from the current state, not the rendered one, so that several changes in one event
      // add up.
      setFields((current) => {
        if (!Object.hasOwn(current, key)) return current;
        const { validator } = current[key];
        const isValid = validator?.validate(value) ?? true;
        return { ...current, [key]: { value, isTouched: true, isValid, validator } };
      });
    };

  const serializedValues: Partial<Values> = {};
  const errors: Partial<Record<keyof Values, string>> = {};
  for (const key of Object.keys(fields) as (keyof Values)[]) {
    const { value, isValid, validator } = fields[key];
    serializedValues[key] = value;
    // The key is set even if the rule has no message, because the form's validity depends on the
    // number of keys.
    if (!isValid) errors[key] = validator?.getMessage();
  }

  return {
    serializedValues: serializedValues as Values,
    formState: { errors, isValid: Object.keys(errors).length === 0 },
    fields,
    handleChange,
  };
}

/**
 * The default replaces only undefined: an initial null stays null.
 */
function createField({ initialValue = '', validator: kind, validatorParams }: FieldDescription<unknown>) {
  const validator = kind && new ValidatorBuilder().build(kind, validatorParams);
  return {
    value: initialValue,
    isTouched: false,
    isValid: validator?.validate(initialValue) ?? true,
    validator,
  };
}
