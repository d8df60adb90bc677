import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { dropTabLink, openWaitingLink, reportRegistration } from './deepLinks';
import { receiveDeepLinks } from './receiveDeepLinks';

/** Handles deep links, signed in or not. */
export function DynamicLinks() {
  const store = useAppStore();
  useEffect(() => receiveDeepLinks(store), [store]);
  return null;
}

/**
 * Opens the deep link that waits in the store. It is mounted after the signed-in navigator, which has to exist by
 * then. During the first-run setup the link keeps waiting: its screen would cover the setup.
 */
export function WaitingLink({ isInSetup }: { isInSetup: boolean }) {
  const store = useAppStore();
  const link = useAppSelector(({ boot }) => boot.dynamicLink);
  useEffect(() => {
    if (link) reportRegistration(store, link);
  }, [link, store]);
  useEffect(() => {
    if (!link) return;
    if (isInSetup) dropTabLink(store, link);
    else openWaitingLink(store, link);
  }, [isInSetup, link, store]);
  return null;
}
