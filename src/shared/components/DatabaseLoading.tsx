import { type ReactNode, useState } from 'react';
import { I18n } from '@/localization';
import { realtimeDatabase } from '@/platform/realtimeDatabase';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { CenteredXY } from './layout';
import { Error as LoadError } from './ResponseError';
import { ThemedActivityIndicator } from './spinners';

/** Without a connection, the Realtime Database reports no error. It only sends nothing. */
const OFFLINE_AFTER_MS = 5_000;

/**
 * Shown while data from the Realtime Database is loading: a spinner, or the children. After a few seconds it says that
 * there is no connection.
 */
export function DatabaseLoading({ children = spinner }: { children?: ReactNode }) {
  const [isLate, setLate] = useState(false);
  useTimeout(() => setLate(true), isLate ? null : OFFLINE_AFTER_MS);
  useOnReconnect(() => void realtimeDatabase.reconnect());
  if (!isLate) return children;
  function reload() {
    setLate(false);
    void realtimeDatabase.reconnect();
  }
  return <LoadError message={I18n.t('client.errors.offline')} isReloadable onReload={reload} />;
}

const spinner = (
  <CenteredXY>
    <ThemedActivityIndicator />
  </CenteredXY>
);
