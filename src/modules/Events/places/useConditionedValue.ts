import { useState } from 'react';

/** The value as it was when the condition last held. */
export function useConditionedValue<Value>(value: Value, condition: boolean): Value {
  const [kept, setKept] = useState({ value });
  if (condition && kept.value !== value) setKept({ value });
  return condition ? value : kept.value;
}
