import { useWindowDimensions, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GLOVE_TARGET } from '@/shared/map/CornerButton';
import { spacing } from '@/shared/theme/sizes';
import { CONTROLS_HEIGHT } from './Controls';
import { useLabelHeight } from './Figure';
import { BANNER_HEIGHT } from './RideBanner';

/** The share of a phone's height that the figures get. The map gets the rest. */
const FIGURES_SHARE = 0.3;
/** The height that a ride's summary needs in addition to its labels. */
const DIGITS_MIN = 170;
const MARGIN = spacing(2);

/**
 * The layout of the cockpit. Figures and controls are below the map, beside it on wide screens, or cover the whole
 * screen. The controls are always at the bottom.
 */
export function useCockpitLayout(hasFigures: boolean, wantsEnlarged: boolean) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const labels = 3 * useLabelHeight();
  const isUpright = height > width;
  // Beside the map, the figures have the full height anyway.
  const isEnlarged = wantsEnlarged && isUpright;
  const foot = CONTROLS_HEIGHT + bottom;
  const share = hasFigures ? Math.max(DIGITS_MIN + labels, FIGURES_SHARE * height) : 0;
  const beside = isUpright ? { width, height: share + foot } : { width: width / 2, height };
  const board = isEnlarged ? { width, height } : beside;
  // Below the buttons in the corners and the banner under them.
  const head = isEnlarged ? top + GLOVE_TARGET + BANNER_HEIGHT : isUpright ? 0 : top;
  // On wide screens, the map ends above the system's navigation bar, or its banner would lie under the buttons there.
  const map = isUpright ? { bottom: beside.height } : { bottom, right: beside.width };

  return {
    canEnlarge: isUpright,
    isMapCovered: isEnlarged,
    map,
    // The padding keeps the controls above the system's navigation bar.
    board: { ...board, paddingBottom: bottom },
    figures: { marginTop: head, height: board.height - head - foot },
    room: { width: board.width - 2 * MARGIN, height: board.height - head - foot - MARGIN },
    banner: (isEnlarged ? { top: top + GLOVE_TARGET } : map) satisfies ViewStyle,
    menu: { top, right: isUpright || isEnlarged ? 0 : beside.width },
  };
}
