import { useNavigation } from '@react-navigation/native';

let latest: Promise<string> | undefined;

/**
 * Returns a function that waits for a new link, for the share sheet or the message that opens with it. Resolves with
 * undefined when nothing may open any more: the rider has opened another screen meanwhile, or has asked for another
 * link.
 */
export function useAwaitedLink(): (link: Promise<string>) => Promise<string | undefined> {
  const navigation = useNavigation();
  return async (link) => {
    latest = link;
    const url = await link;
    return link === latest && navigation.isFocused() ? url : undefined;
  };
}
