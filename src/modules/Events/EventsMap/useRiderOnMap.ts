import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { I18n } from '@/localization';
import type { Coordinates } from '@/model/records';
import type { MapViewHandle, UserPositionPuck } from '@/platform/map/MapView';
import { isValidCoordinates } from '@/shared/location/coordinates';
import { getBestGuessUserCoordinates, getCurrentCoordinates } from '@/shared/location/position';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { cameraAnimation, cameraAt } from './camera';

interface RiderOnMapOptions {
  /** The rider has moved the map or selected an event: it must not jump to their position. */
  isInUse: boolean;
  /** Called when the position marker is pressed. It may cover pins. */
  onPress: (position: Coordinates) => void;
}

/** Moves the map to the rider's position when it opens. Returns `locate`, which does so again. */
export function useRiderOnMap(map: RefObject<MapViewHandle | null>, { isInUse, onPress }: RiderOnMapOptions) {
  const profile = useMyProfile();
  const notificationBar = useNotificationBar();
  const [isLocating, setIsLocating] = useState(false);
  const [isPuckShown, setIsPuckShown] = useState(false);
  const position = useRef<Coordinates>(undefined);

  const guessPosition = useEffectEvent(() => getBestGuessUserCoordinates(profile, true));
  const showPosition = useEffectEvent((coordinates: Coordinates | undefined) => {
    if (isInUse || !coordinates) return;
    // The coordinates of a profile may be invalid.
    if (isValidCoordinates(coordinates.longitude, coordinates.latitude))
      map.current?.setCamera(cameraAt(coordinates));
  });
  useEffect(() => cancellableRequest(guessPosition(), (coordinates) => showPosition(coordinates)), []);

  async function locate(): Promise<void> {
    setIsLocating(true);
    const coordinates = await getCurrentCoordinates();
    setIsLocating(false);
    if (coordinates) {
      setIsPuckShown(true);
      map.current?.setCamera({ ...cameraAt(coordinates), ...cameraAnimation() });
    } else {
      notificationBar.error(I18n.t('client.components.locationSelector.errorFindMe'));
    }
  }

  const puck: UserPositionPuck = {
    onUpdate: ({ coords }) => {
      position.current = coords;
    },
    onPress: () => position.current && onPress(position.current),
  };
  return { locate, isLocating, puck: isPuckShown ? puck : undefined };
}
