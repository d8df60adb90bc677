import { useState } from 'react';
import { I18n } from '@/localization';
import { MAX_EVENTS_ON_MAP } from '@/model/entities';
import { useReloadOnReconnect } from '@/shared/hooks/useReloadOnReconnect';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { MapTouchablePill } from './MapTouchablePill';
import type { LoadingState } from './useEventLoader';

interface MapMessageProps {
  state: LoadingState;
  /** Why loading the events or the map has failed. */
  error?: unknown;
  /** The number of events in view. */
  eventCount: number;
  /** While the cards are shown, the number of events is not. */
  areCardsShown: boolean;
  onOpen: () => void;
  onReload: () => void;
}

/**
 * Shows how many events are in view, or that they are loading, missing or could not be loaded. Pressing the number
 * opens the cards: screen readers and keyboards can't reach the pins.
 */
export function MapMessage({ state, error, eventCount, areCardsShown, onOpen, onReload }: MapMessageProps) {
  const currentState = state === 'loaded' && eventCount === 0 ? 'empty' : state;
  // Debounced: each move of the map loads events, and short loading times should not flicker.
  const [shownState, setShownState] = useState(currentState);
  useTimeout(() => setShownState(currentState), 500, false, [currentState]);

  const count = eventCount < MAX_EVENTS_ON_MAP ? eventCount : `${MAX_EVENTS_ON_MAP}+`;

  switch (shownState) {
    case 'loading':
      return <MapTouchablePill disabled text={I18n.t('client.events.map.refreshBtnLoading')} />;
    case 'empty':
      return <MapTouchablePill disabled text={I18n.t('client.events.map.empty')} />;
    case 'failed':
      return <Failure error={error} onReload={onReload} />;
    case 'loaded':
      return areCardsShown || eventCount === 0 ? null : (
        <MapTouchablePill text={I18n.t('client.events.map.count', { count })} onPress={onOpen} />
      );
  }
}

function Failure({ error, onReload }: Pick<MapMessageProps, 'error' | 'onReload'>) {
  const { message } = useResponseError()(error);
  useReloadOnReconnect(error, onReload);
  const reloadText = I18n.t('client.components.responseErrors.reload');
  return <MapTouchablePill text={`${message}\n${reloadText}`} onPress={onReload} />;
}
