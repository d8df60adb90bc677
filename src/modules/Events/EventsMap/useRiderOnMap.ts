import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { I18n } from '@/localization';
import type { MapViewHandle } from '@/platform/map/MapView';
import { isValidCoordinates } from '@/shared/location/coordinates';
import { getBestGuessUserCoordinates, getCurrentCoordinates } from '@/shared/location/position';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { cameraAnimation, cameraAt } from './camera';

/**
 * Moves the map to the rider's position when it opens, and when `locate` is called. The position may take long to come.
 * What the rider does on the map meanwhile is newer: `stay` and `isPlaceChosen` cancel the move.
 */
export function useRiderOnMap(map: RefObject<MapViewHandle | null>, isPlaceChosen: boolean) {
  const profile = useMyProfile();
  const notificationBar = useNotificationBar();
  const [search, setSearch] = useState<'guess' | 'exact' | undefined>('guess');
  if (search && isPlaceChosen) setSearch(undefined);
  const [isLocated, setIsLocated] = useState(false);

  const guess = useEffectEvent(() =>
    cancellableRequest(getBestGuessUserCoordinates(profile, true), (coordinates) => {
      // The coordinates of a profile may be invalid.
      if (coordinates && isValidCoordinates(coordinates.longitude, coordinates.latitude))
        map.current?.setCamera(cameraAt(coordinates));
    }),
  );
  const findExact = useEffectEvent(() =>
    cancellableRequest(getCurrentCoordinates(), (coordinates) => {
      setSearch(undefined);
      if (coordinates) {
        setIsLocated(true);
        map.current?.setCamera({ ...cameraAt(coordinates), ...cameraAnimation() });
      } else {
        notificationBar.error(I18n.t('client.components.locationSelector.errorFindMe'));
      }
    }),
  );
  useEffect(() => {
    if (search) return search === 'guess' ? guess() : findExact();
  }, [search]);

  return {
    locate: () => setSearch('exact'),
    isLocating: search === 'exact',
    isLocated,
    stay: () => setSearch(undefined),
  };
}
