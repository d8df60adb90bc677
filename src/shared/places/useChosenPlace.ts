import { useEffect, useEffectEvent, useState } from 'react';
import { fetchPlaceDetails } from '@/api/geocoding';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { getUsersGeoFromProfile } from '@/shared/location/places';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { takeAnswer } from '@/shared/utilities/takeAnswer';

interface Choice {
  readonly placeId: string;
  /** What the place is called from then on; by its own name or address without one. */
  readonly humanized?: string;
}

/**
 * Finds out where a chosen place is and hands it over. When that can't be told, nothing was chosen, and the rider reads
 * why. Another choice meanwhile, or leaving, drops the first.
 */
export function useChosenPlace(onChoose: (place: Location) => void) {
  const { error: tell } = useNotificationBar();
  const [choice, setChoice] = useState<Choice>();

  const finish = useEffectEvent((place: Location | undefined, error?: unknown) => {
    setChoice(undefined);
    if (place) onChoose(place);
    else tell(error ?? I18n.t('client.components.responseErrors.fallback'));
  });

  useEffect(() => {
    if (!choice) return;
    return takeAnswer(
      fetchPlaceDetails(choice.placeId),
      ({ result }) => finish(getUsersGeoFromProfile({ humanized: choice.humanized, remoteResource: result })),
      (error) => finish(undefined, error),
    );
  }, [choice]);

  return { choose: setChoice, chosenId: choice?.placeId };
}
