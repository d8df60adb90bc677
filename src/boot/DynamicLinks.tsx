import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { openWaitingLink } from './links';
import { receiveLinks } from './receiveLinks';

/** Listens to the links that lead into the application, whether anybody is signed in or not. */
export function DynamicLinks() {
  const store = useAppStore();
  useEffect(() => receiveLinks(store), [store]);
  return null;
}

/** Opens the link that waits in the store. It stands behind the signed-in navigator, so that this is there to open it. */
export function WaitingLink() {
  const store = useAppStore();
  const link = useAppSelector(({ boot }) => boot.dynamicLink);
  useEffect(() => {
    if (link) openWaitingLink(store, link);
  }, [link, store]);
  return null;
}
