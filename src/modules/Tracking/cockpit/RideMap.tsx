/*
 * Draws the route of the current ride on a map and decides whether the camera follows the rider.
 * Following ends when the rider moves the map or pauses, and begins again on resuming or with the
 * locate button. The route is kept in state and redrawn during rendering as soon as the fixes have
 * changed. The camera is moved in two ways: through the `userPosition` prop while following, and
 * through the map's ref for single moves, such as the overview in a pause.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { InterpolatedView } from '@/platform/InterpolatedView';
import type { MapViewHandle } from '@/platform/map/types';
import { Touchable } from '@/shared/components/Touchable';
import { useLatest } from '@/shared/hooks/useLatest';
import { getCurrentCoordinates } from '@/shared/location/position';
import { useInitialMapCenter } from '@/shared/location/useInitialMapCenter';
import { CORNER_BUTTON_SIZE } from '@/shared/map/CornerButton';
import { Map as ThemedMap } from '@/shared/map/Map';
import { MapLocateIcon, RecentreButton } from '@/shared/map/MapLocateIcon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { routeImages, startPin, toPosition } from '../maps/routeSources';
import { useRide } from '../recording/useRide';
import { overviewOf } from '../route/bounds';
import { isRecording, TrackingStatus } from '../trackingSlice';
import { drawRoute } from './liveRoute';
import { useAnimatedValue } from './useAnimatedValue';
import { FOOTER_XS, type FooterLevel } from './useFooterSizing';

const CAMERA = { zoomLevel: 15, pitch: 45 };
const MOVE_MS = 500;

/** The ride's route with the rider's position. The map follows the rider until the rider moves it. */
export function RideMap({ sheetLevel }: { sheetLevel: FooterLevel }) {
  const { fixes, status, position } = useRide();
  const map = useRef<MapViewHandle>(null);
  const defaultCenter = useInitialMapCenter();
  const isPaused = status === TrackingStatus.PAUSED;
  // Kept together with the pause state it was set in, so that a change between riding and pausing
  // can be noticed while rendering.
  const [{ wasPaused, isFollowing }, setFollow] = useState({ wasPaused: isPaused, isFollowing: !isPaused });
  // Also stores the current `isPaused`. That makes the comparison below false in the next render;
  // without it the component would render for ever.
  const setFollowing = (follow: boolean) => setFollow({ wasPaused: isPaused, isFollowing: follow });
  // The map stops following in a pause, so that the rider can look back at the route.
  if (wasPaused !== isPaused) setFollowing(!isPaused);

  const [route, setRoute] = useState(() => drawRoute(fixes));
  // The length is compared too, because a list that grows in place remains the same object.
  // `drawRoute` has to return these `fixes` and their count, or this condition would stay true.
  if (route.fixes !== fixes || route.count !== fixes.length) setRoute(drawRoute(fixes, route));
  const [first] = fixes;

  const window = useWindowDimensions();
  // An effect event reads the latest fixes and window size without making the effect depend on
  // them. New fixes or a rotation during a pause therefore don't pull the map back from where the
  // rider has moved it.
  const showRoute = useEffectEvent(() => {
    const overview = overviewOf(fixes, window);
    if (overview) map.current?.setCamera(overview);
  });
  // Also runs when the screen opens in a pause, which then begins with the overview.
  useEffect(() => {
    if (isPaused) showRoute();
  }, [isPaused]);

  // `followAgain` continues after an `await`, when the `isFollowing` of its own render may be
  // outdated.
  const isStillFollowing = useLatest(isFollowing);
  // Following is switched on at once, before the position is known. If none arrives, the camera
  // isn't moved here, but following stays on.
  async function followAgain(): Promise<void> {
    setFollowing(true);
    const position = await getCurrentCoordinates();
    // The rider may have moved the map away meanwhile.
    if (position && isStillFollowing.current)
      map.current?.setCamera({
        ...CAMERA,
        centerCoordinate: [position.longitude, position.latitude],
        animationDuration: MOVE_MS,
      });
  }

  // Levels 1 and 2 raise the map by the same amount; only level 0 leaves it in place.
  const raised = useAnimatedValue(sheetLevel > 0 ? 1 : 0);
  const { top, bottom } = useSafeAreaInsets();
  // Selects the icon and the label only. A press does the same in both cases.
  const isAway = isRecording(status) && !isFollowing;
  return (
    <View style={StyleSheet.absoluteFill}>
      {/* Moves up with the sheet, which would cover the rider's position in the middle of the map. */}
      <InterpolatedView value={raised} limit={1} y={-FOOTER_XS} style={StyleSheet.absoluteFill}>
        <ThemedMap
          ref={map}
          initialCamera={{ ...CAMERA, centerCoordinate: position ? toPosition(position) : defaultCenter }}
          images={routeImages}
          sources={[...route.pastLine, ...route.freshLine, ...(isPaused ? startPin(first) : [])]}
          userPosition={{
            showsHeading: true,
            follow: isFollowing
              ? { ...CAMERA, mode: isRecording(status) ? 'course' : 'position' }
              : undefined,
          }}
          onMoveStart={() => setFollowing(false)}
          // Above the sheet at its lowest height, as the map service demands.
          attributionPosition={{ bottom: bottom + FOOTER_XS + spacing(4), right: spacing(1) }}
        />
      </InterpolatedView>
      {/* It would shine through the upper edge of the sheet at its full height. */}
      {sheetLevel < 2 && (
        <LocateArea
          accessibilityRole="button"
          accessibilityLabel={I18n.t(
            isAway ? 'client.activities.tracking.recentreButton' : 'client.components.findMe.label',
          )}
          onPress={() => void followAgain()}
          style={{ top: top + CORNER_BUTTON_SIZE + spacing(1) }}
        >
          {isAway ? <RecentreButton /> : <MapLocateIcon />}
        </LocateArea>
      )}
    </View>
  );
}

const LocateArea = styled(Touchable)({ position: 'absolute', left: spacing(1) });
