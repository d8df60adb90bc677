/*
 * Checks the validation rules one by one, then the form hook that applies them. The rules run from
 * a table through the same builder that the hook uses, so a new case is only another value. The
 * hook is rendered without any screen, and its result is read before and after a batch of changes.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useForm } from './useForm';
import { ValidatorBuilder, type ValidatorKind } from './validators';

const letters = (count: number) => 'a'.repeat(count);

/**
 * The Record type demands an entry for each rule, so a new rule without examples fails the type
 * check.
 */
const cases: Record<ValidatorKind, { readonly good: readonly unknown[]; readonly bad: readonly unknown[] }> =
  {
    password: { good: [letters(6)], bad: [letters(5), 1_234_567, undefined] },
    username: {
      good: [`  ${letters(4)}  `, letters(40)],
      bad: [`  ${letters(3)}  `, letters(41), undefined],
    },
    email: {
      good: ['ada@brumo.example', 'a.b+c@d.e.example'],
      bad: ['ada', 'ada@brumo', 'a b@c.example', '', 1],
    },
    numeric: { good: ['', ' ', '-2.5', ' 1e3 ', '.5', 7], bad: ['12km', '1,5', '0x1f', 'e3'] },
    exists: { good: ['', undefined], bad: [] },
    required: { good: [' ', '0', ['a']], bad: ['', undefined, null, false, 0] },
    length: { good: [letters(2), letters(30)], bad: [letters(1), letters(31), undefined] },
    bio: { good: [letters(999), undefined], bad: [letters(1_000)] },
  };

test.each(Object.entries(cases))('the rule "%s"', (kind, { good, bad }) => {
  // Every rule gets these bounds, but only "length" uses them: 2 and 30 letters pass, 1 and 31 do
  // not.
  const rule = new ValidatorBuilder().build(kind as ValidatorKind, { min: 2, max: 30 });
  // Comparing the leftovers with an empty list makes a failure print the offending values.
  expect(good.filter((value) => !rule.validate(value))).toEqual([]);
  expect(bad.filter((value) => rule.validate(value))).toEqual([]);
  // A rule that can refuse a value must have a message. "exists" refuses nothing and has none.
  expect(Boolean(rule.getMessage())).toBe(bad.length > 0);
  expect(rule.getMessage() ?? '').not.toContain('%{');
});

test('a form has errors before anybody touches it, and accepts several changes in a row', () => {
  const changes: unknown[] = [];
  const { result } = renderHook(() =>
    useForm(
      { make: { validator: 'required' }, model: { initialValue: 'R 80', validator: 'required' } },
      (key, value) => changes.push([key, value]),
    ),
  );
  expect(result.current).toMatchObject({
    serializedValues: { make: '', model: 'R 80' },
    formState: { isValid: false, errors: { make: 'This field is required' } },
    fields: { make: { isTouched: false, isValid: false } },
  });

  // Both changes happen before the next render, so the second must build on the first instead of
  // overwriting it.
  act(() => {
    result.current.handleChange('make')('Boxer');
    result.current.handleChange('model')('');
  });
  expect(result.current).toMatchObject({
    serializedValues: { make: 'Boxer', model: '' },
    formState: { isValid: false, errors: { model: 'This field is required' } },
    fields: { make: { isTouched: true, isValid: true } },
  });
  // toMatchObject ignores additional keys, so the absence of the old error needs its own check.
  expect(result.current.formState.errors).not.toHaveProperty('make');
  expect(changes).toEqual([
    ['make', 'Boxer'],
    ['model', ''],
  ]);
});
