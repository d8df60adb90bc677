import { useEffect, useEffectEvent, useState } from 'react';
import { fetchPlaceDetails } from '@/api/geocoding';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { getUsersGeoFromProfile } from '@/shared/location/places';
import { useIsScreenFocused } from '@/shared/navigation/useIsScreenFocused';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

interface Choice {
  /** Tells which row or button is busy. */
  readonly id: string;
  readonly find: () => Promise<Location | undefined>;
  /** Shown when nothing is found; by default the error's own message. */
  readonly failure?: string;
}

export interface PlaceChoice {
  /** The choice whose place is being loaded. */
  readonly pendingId?: string;
  readonly choose: (choice: Choice) => void;
  readonly cancel: () => void;
}

/**
 * The choice in a place chooser: each needs a request until it is a place, which is then passed on. Whatever the rider
 * does meanwhile is newer. Another choice, closing the chooser and leaving the screen cancel the request; for all else,
 * such as typing on, the chooser calls `cancel`. If the request fails, the rider sees an error and nothing is chosen.
 */
export function usePlaceChoice(isOpen: boolean, onSelect: (place: Location) => void): PlaceChoice {
  const { error: showError } = useNotificationBar();
  const [choice, setChoice] = useState<Choice>();
  const isScreenFocused = useIsScreenFocused();
  if (choice && !(isOpen && isScreenFocused)) setChoice(undefined);

  const finish = useEffectEvent((place: Location | undefined, error?: unknown) => {
    setChoice(undefined);
    if (place) onSelect(place);
    else showError(choice?.failure ?? error ?? I18n.t('client.components.responseErrors.fallback'));
  });
  useEffect(() => {
    if (!choice) return;
    return cancellableRequest(
      choice.find(),
      (place) => finish(place),
      (error) => finish(undefined, error),
    );
  }, [choice]);

  return { pendingId: choice?.id, choose: setChoice, cancel: () => setChoice(undefined) };
}

/** The place with this Google id. `humanized` is the name to store for it; by default its own name or address. */
export const placeById = (id: string, humanized?: string): Choice => ({
  id,
  async find() {
    const { result } = await fetchPlaceDetails(id);
    return getUsersGeoFromProfile({ humanized, remoteResource: result });
  },
});
