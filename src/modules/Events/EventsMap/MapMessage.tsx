/*
 * Turns the loading state of the map into a pill at its top, or into nothing once loading has
 * succeeded. Only a failure can be pressed, and it calls the reload callback it was given.
 */
import { I18n } from '@/localization';
import { useReloadOnReconnect } from '@/shared/hooks/useReloadOnReconnect';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { MapTouchablePill } from './MapTouchablePill';
import type { LoadingState } from './useEventLoader';

interface MapMessageProps {
  state: LoadingState;
  /** Why loading the events or the map has failed. */
  error?: unknown;
  onReload: () => void;
}

/** Shows that events are loading or could not be loaded. */
export function MapMessage({ state, error, onReload }: MapMessageProps) {
  switch (state) {
    case 'loading':
      return <MapTouchablePill disabled text={I18n.t('client.events.map.refreshBtnLoading')} />;
    case 'failed':
      return <Failure error={error} onReload={onReload} />;
    case 'loaded':
      return null;
  }
}

/**
 * A separate component because hooks must not be called conditionally: these are mounted only
 * while the state is 'failed'.
 */
function Failure({ error, onReload }: Pick<MapMessageProps, 'error' | 'onReload'>) {
  const { message } = useResponseError()(error);
  // Takes the same callback as the pill's press, so `onReload` has to work without a tap.
  useReloadOnReconnect(error, onReload);
  const reloadText = I18n.t('client.components.responseErrors.reload');
  return <MapTouchablePill text={`${message}\n${reloadText}`} onPress={onReload} />;
}
