import Mapbox from '@rnmapbox/maps';
import { useEffect, useEffectEvent, useState } from 'react';
import type { LocationFix } from '@/model/records';
import { watchPosition } from '../location';
import type { MapCamera, UserPositionPuck } from './types';

const pictures = {
  rider: require('../../../assets/map/rider.png'),
  riderOnCourse: require('../../../assets/map/rider-course.png'),
};

/** A new position arrives every second. Until then, the dot and the map glide to the last one. */
const GLIDE_MS = 1_000;
/** After a longer gap, the map jumps to the rider, who may be far away. */
const GAP_MS = 10_000;
/** In metres per second. A slower phone may report any direction, such as 0 or -1. */
const WALKING_SPEED = 1;

/** Without a permission or a fix, the dot isn't shown. */
const ignoreFailure = () => {};

interface PhonePuckProps extends UserPositionPuck {
  onFollow: (camera: MapCamera & { animationDuration: number }) => void;
}

/**
 * The dot at the rider's position on phones. The map library has one too. On Android that one leaves the GPS on when
 * the map closes, and stands still once the system has recreated the activity.
 */
export function PhonePuck({ showsHeading, follow, ...props }: PhonePuckProps) {
  const [{ fix, isAfterGap }, setPosition] = useState<{ fix?: LocationFix; isAfterGap?: boolean }>({});
  const handleFix = useEffectEvent((next: LocationFix) => {
    setPosition({ fix: next, isAfterGap: next.timestamp - (fix?.timestamp ?? 0) > GAP_MS });
    props.onUpdate?.(next);
  });
  useEffect(() => watchPosition((next) => handleFix(next), ignoreFailure), []);

  const course = courseOf(fix);
  const moveMap = useEffectEvent(({ coords }: LocationFix) => {
    if (!follow) return;
    props.onFollow({
      centerCoordinate: [coords.longitude, coords.latitude],
      zoomLevel: follow.zoomLevel,
      pitch: follow.pitch,
      heading: follow.mode === 'course' ? course : undefined,
      animationDuration: isAfterGap ? 0 : GLIDE_MS,
    });
  });
  const mode = follow?.mode;
  useEffect(() => {
    if (fix && mode) moveMap(fix);
  }, [fix, mode]);

  if (!fix) return null;
  return (
    <>
      <Mapbox.Images images={pictures} />
      <Mapbox.Annotation
        id="rider"
        animated
        animationDuration={GLIDE_MS}
        coordinates={[fix.coords.longitude, fix.coords.latitude]}
        onPress={props.onPress}
      >
        <Mapbox.SymbolLayer
          key="rider"
          id="riderSymbol"
          style={{
            iconImage: showsHeading && course !== undefined ? 'riderOnCourse' : 'rider',
            iconRotate: course ?? 0,
            iconRotationAlignment: 'map',
            iconPitchAlignment: 'map',
            iconAllowOverlap: true,
            iconIgnorePlacement: true,
          }}
        />
      </Mapbox.Annotation>
    </>
  );
}

/** In degrees; undefined while the rider stands still. */
function courseOf(fix: LocationFix | undefined): number | undefined {
  const { heading, speed } = fix?.coords ?? {};
  return typeof heading === 'number' && heading >= 0 && (speed ?? 0) >= WALKING_SPEED ? heading : undefined;
}
