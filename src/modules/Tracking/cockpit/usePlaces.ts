import { useWindowDimensions, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GLOVE } from '@/shared/map/CornerButton';
import { spacing } from '@/shared/theme/sizes';
import { CONTROLS_HEIGHT } from './Controls';
import { useLabelHeight } from './Figure';
import { BANNER_HEIGHT } from './RideBanner';

/** How much of a phone's height the figures take. The map has the rest. */
const FIGURES_SHARE = 0.3;
/** What the summary of a ride needs beside its labels. */
const DIGITS_MIN = 170;
const MARGIN = spacing(2);

/**
 * Where everything stands: figures and controls below the map, beside it where the screen is wide, or all over it. The
 * controls are at the foot in each case.
 */
export function usePlaces(hasFigures: boolean, wantsEnlarged: boolean) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const labels = 3 * useLabelHeight();
  const isUpright = height > width;
  // Where the map is beside them, figures have all the height that there is.
  const isEnlarged = wantsEnlarged && isUpright;
  const foot = CONTROLS_HEIGHT + bottom;
  const share = hasFigures ? Math.max(DIGITS_MIN + labels, FIGURES_SHARE * height) : 0;
  const beside = isUpright ? { width, height: share + foot } : { width: width / 2, height };
  const board = isEnlarged ? { width, height } : beside;
  // Below the buttons in the corners, and the banner that hangs under them.
  const head = isEnlarged ? top + GLOVE + BANNER_HEIGHT : isUpright ? 0 : top;

  return {
    canEnlarge: isUpright,
    isMapCovered: isEnlarged,
    map: isUpright ? { bottom: beside.height } : { right: beside.width },
    board,
    figures: { marginTop: head, height: board.height - head - foot },
    room: { width: board.width - 2 * MARGIN, height: board.height - head - foot - MARGIN },
    banner: (isEnlarged
      ? { top: top + GLOVE }
      : { bottom: isUpright ? beside.height : 0, right: isUpright ? 0 : beside.width }) satisfies ViewStyle,
    menu: { top, right: isUpright || isEnlarged ? 0 : beside.width },
  };
}
