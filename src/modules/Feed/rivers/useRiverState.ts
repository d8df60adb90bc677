import { useState } from 'react';
import { getSessionRiderId } from '@/api/sessionConnection';

/** The state of one rider's rivers, by name. */
let riverState: { readonly rider: string; readonly values: Map<string, unknown> } | undefined;

/**
 * State of a river that survives the unmount of its row. Long lists unmount rows far from the screen, and a river that
 * came back empty would move the posts below it.
 */
export function useRiverState<Value>(name: string, initial: Value) {
  const [values] = useState(valuesOfRider);
  const read = () => (values.has(name) ? (values.get(name) as Value) : initial);
  const [value, setValue] = useState(read);

  function update(getNext: (latest: Value) => Value): void {
    values.set(name, getNext(read()));
    setValue(read());
  }
  return [value, update] as const;
}

function valuesOfRider(): Map<string, unknown> {
  const rider = getSessionRiderId();
  if (riverState?.rider !== rider) riverState = { rider, values: new Map() };
  return riverState.values;
}
