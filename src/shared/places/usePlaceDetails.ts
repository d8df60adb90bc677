import { useEffect, useEffectEvent, useState } from 'react';
import { fetchPlaceDetails } from '@/api/geocoding';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { getUsersGeoFromProfile } from '@/shared/location/places';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

interface Selection {
  readonly placeId: string;
  /** The name to store for the place; by default its own name or address. */
  readonly humanized?: string;
}

/**
 * Loads the details of a chosen place and passes them on. If that fails, nothing is chosen and the rider sees an error.
 * Choosing another place or leaving the screen cancels the request.
 */
export function usePlaceDetails(onSelect: (place: Location) => void) {
  const { error: showError } = useNotificationBar();
  const [selection, setSelection] = useState<Selection>();

  const finish = useEffectEvent((place: Location | undefined, error?: unknown) => {
    setSelection(undefined);
    if (place) onSelect(place);
    else showError(error ?? I18n.t('client.components.responseErrors.fallback'));
  });

  useEffect(() => {
    if (!selection) return;
    return cancellableRequest(
      fetchPlaceDetails(selection.placeId),
      ({ result }) =>
        finish(getUsersGeoFromProfile({ humanized: selection.humanized, remoteResource: result })),
      (error) => finish(undefined, error),
    );
  }, [selection]);

  return { select: setSelection, selectedId: selection?.placeId };
}
