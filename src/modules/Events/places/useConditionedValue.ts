import { useState } from 'react';

/** The value as it was when the condition last held. */
export function useConditionedValue<Value>(value: Value, condition: boolean): Value {
  const [last, setLast] = useState({ value });
  if (condition && last.value !== value) setLast({ value });
  return condition ? value : last.value;
}
