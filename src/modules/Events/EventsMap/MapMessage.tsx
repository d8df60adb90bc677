import { useState } from 'react';
import { I18n } from '@/localization';
import { MAX_EVENTS_ON_MAP } from '@/model/entities';
import { useReload } from '@/shared/hooks/useReload';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { MapTouchablePill } from './MapTouchablePill';
import type { LoadingState } from './useEventLoader';

interface MapMessageProps {
  state: LoadingState;
  /** Why events, or the map itself, can't be had. */
  error?: unknown;
  /** In view. */
  eventCount: number;
  /** They speak for themselves. */
  areCardsShown: boolean;
  onOpen: () => void;
  onReload: () => void;
}

/**
 * Says how many events are in view, and opens their cards: screen readers and keyboards don't find the pins. Or says
 * that events are loading, that there are none, or that they can't be had.
 */
export function MapMessage({ state, error, eventCount, areCardsShown, onOpen, onReload }: MapMessageProps) {
  const present = state === 'loaded' && eventCount === 0 ? 'empty' : state;
  // With each nudge of the map events are loaded. What is over in no time is not worth a word.
  const [shown, setShown] = useState(present);
  useTimeout(() => setShown(present), 500, false, [present]);

  const count = eventCount < MAX_EVENTS_ON_MAP ? eventCount : `${MAX_EVENTS_ON_MAP}+`;

  switch (shown) {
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
  useReload(error, onReload);
  const offer = I18n.t('client.components.responseErrors.reload');
  return <MapTouchablePill text={`${message}\n${offer}`} onPress={onReload} />;
}
