import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { countRegistration, dropTabLink, openWaitingLink } from './links';
import { receiveLinks } from './receiveLinks';

/** Listens to the links that lead into the application, whether anybody is signed in or not. */
export function DynamicLinks() {
  const store = useAppStore();
  useEffect(() => receiveLinks(store), [store]);
  return null;
}

/**
 * Opens the link that waits in the store. It stands behind the signed-in navigator, so that this is there to open it. What
 * opened above the first-run setup would hide it, so until that is done, the link goes on waiting.
 */
export function WaitingLink({ isInSetup }: { isInSetup: boolean }) {
  const store = useAppStore();
  const link = useAppSelector(({ boot }) => boot.dynamicLink);
  useEffect(() => {
    if (link) countRegistration(store, link);
  }, [link, store]);
  useEffect(() => {
    if (link) (isInSetup ? dropTabLink : openWaitingLink)(store, link);
  }, [isInSetup, link, store]);
  return null;
}
