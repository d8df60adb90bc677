import { NewItemsButton } from './NewItemsButton';
import { usePolling } from './usePolling';

interface Props {
  /** Asks for newer items. */
  fetchLatest: () => void;
  /** Milliseconds. */
  frequency?: number;
  /** Changes with the list: then the time until the next question starts anew. */
  feed: unknown;
  hasNewItems: boolean;
  text: string;
  onPress: () => void;
}

/** Looks for newer items from time to time, and offers them. */
export function BufferedFeed({ fetchLatest, frequency = 15_000, feed, hasNewItems, text, onPress }: Props) {
  usePolling(fetchLatest, frequency, feed);
  return hasNewItems ? <NewItemsButton onPress={onPress}>{text}</NewItemsButton> : null;
}
