import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';

/** What is closing may still hold the focus. */
const DELAY_MS = 100;

/** A reference for an input, and what moves the focus there. */
export function useInputFocus(): [input: RefObject<TextInput | null>, setFocus: () => void] {
  const input = useRef<TextInput>(null);
  return [input, () => void setTimeout(() => input.current?.focus(), DELAY_MS)];
}
