import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/** The sign-in that the rider waits for. */
let awaited: object | undefined;

/**
 * Returns a function for the start of a sign-in. That returns one which tells whether the rider still waits for it:
 * until they leave the page, or begin another. A later response would sign them in as somebody else.
 */
export function useSignInAttempt(): () => () => boolean {
  useFocusEffect(useCallback(() => giveUp, []));
  return begin;
}

function begin(): () => boolean {
  const attempt = {};
  awaited = attempt;
  return () => awaited === attempt;
}

function giveUp(): void {
  awaited = undefined;
}
