import { useNavigation } from '@react-navigation/native';

/** What the rider has asked for last. */
let latest: unknown;

/**
 * For a response that opens something, such as a screen, the share sheet or a session. Returns a function to call when
 * the rider asks for it. That returns another one: whether they still wait for it. They don't on another screen, or when
 * they have asked for something else since. The same `wish` may be repeated.
 */
export function useStartWaiting(): (wish?: unknown) => () => boolean {
  const navigation = useNavigation();
  return (wish = {}) => {
    latest = wish;
    return () => latest === wish && navigation.isFocused();
  };
}
