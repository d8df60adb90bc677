import { NewItemsButton } from './NewItemsButton';
import { usePolling } from './usePolling';

interface Props {
  /** Fetches newer items. */
  fetchLatest: () => void;
  /** The polling interval in milliseconds. */
  frequency?: number;
  /** The list's state: the interval restarts when it changes. */
  feed: unknown;
  hasNewItems: boolean;
  text: string;
  onPress: () => void;
}

/** Polls for newer items, and shows a button when there are some. */
export function BufferedFeed({ fetchLatest, frequency = 15_000, feed, hasNewItems, text, onPress }: Props) {
  usePolling(fetchLatest, frequency, feed);
  return hasNewItems ? <NewItemsButton onPress={onPress}>{text}</NewItemsButton> : null;
}
