import { useState } from 'react';
import { currentRider } from '@/api/sessionConnection';

/** What the rivers of one rider have, by name. */
let kept: { readonly rider: string; readonly values: Map<string, unknown> } | undefined;

/**
 * The state of a river. A long list takes down the rows that are far from the screen: a river that came back empty would
 * move the posts below it, so it comes back with what it had.
 */
export function useRiverState<Value>(name: string, first: Value) {
  const [values] = useState(valuesOfRider);
  const read = () => (values.has(name) ? (values.get(name) as Value) : first);
  const [value, setValue] = useState(read);

  function change(make: (latest: Value) => Value): void {
    values.set(name, make(read()));
    setValue(read());
  }
  return [value, change] as const;
}

function valuesOfRider(): Map<string, unknown> {
  const rider = currentRider();
  if (kept?.rider !== rider) kept = { rider, values: new Map() };
  return kept.values;
}
