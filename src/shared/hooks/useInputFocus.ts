import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';

/** A closing modal or menu may still hold the focus. */
const DELAY_MS = 100;

/** Returns a ref for an input, and a function that focuses it. */
export function useInputFocus(): [input: RefObject<TextInput | null>, setFocus: () => void] {
  const input = useRef<TextInput>(null);
  return [input, () => void setTimeout(() => input.current?.focus(), DELAY_MS)];
}
