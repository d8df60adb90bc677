import { useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { OfferReload } from '@/shared/lists/listStates';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useAppStore } from '@/store/hooks';
import { loadOlder } from '../loadNotifications';

type Status = 'ready' | 'loading' | 'failed';

/** Loads one older page at a time. */
export function useOlderPages() {
  const store = useAppStore();
  const [status, setStatus] = useState<Status>('ready');

  async function load() {
    if (status === 'loading' || !store.getState().notifications.cursors.after) return;
    setStatus('loading');
    try {
      await loadOlder(store);
      setStatus('ready');
    } catch (error) {
      logger.error(error);
      setStatus('failed');
    }
  }
  return { status, load };
}

/** Stands below the last row. */
export const OlderPages = ({ status, load }: ReturnType<typeof useOlderPages>) =>
  status === 'ready' ? null : (
    <Footer>{status === 'loading' ? <ThemedActivityIndicator /> : <OfferReload onReload={load} />}</Footer>
  );

/** Keeps its height when loading fails: on phones a list whose length changes asks for more again. */
const Footer = styled(View)({ height: spacing(10), justifyContent: 'center' });
