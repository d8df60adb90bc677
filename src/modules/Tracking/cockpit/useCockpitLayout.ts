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
const MIN_DIGITS_HEIGHT = 170;
const MARGIN = spacing(2);

/**
 * The layout of the cockpit. The panel with figures and controls is below the map, beside it on wide screens, or covers
 * the whole screen. The controls are always at the bottom.
 */
export function useCockpitLayout(hasFigures: boolean, wantsEnlarged: boolean) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const labelsHeight = 3 * useLabelHeight();
  const isPortrait = height > width;
  // Beside the map, the figures have the full height anyway.
  const isEnlarged = wantsEnlarged && isPortrait;
  const controlsHeight = CONTROLS_HEIGHT + bottom;
  const minFiguresHeight = hasFigures
    ? Math.max(MIN_DIGITS_HEIGHT + labelsHeight, FIGURES_SHARE * height)
    : 0;
  const normalPanel = isPortrait
    ? { width, height: minFiguresHeight + controlsHeight }
    : { width: width / 2, height };
  const panel = isEnlarged ? { width, height } : normalPanel;
  // Below the buttons in the corners and the banner under them.
  const figuresTop = isEnlarged ? top + GLOVE_TARGET + BANNER_HEIGHT : isPortrait ? 0 : top;
  const figuresHeight = panel.height - figuresTop - controlsHeight;
  // On wide screens, the map ends above the system's navigation bar, or its banner would lie under the buttons there.
  const map = isPortrait ? { bottom: normalPanel.height } : { bottom, right: normalPanel.width };

  return {
    canEnlarge: isPortrait,
    isMapCovered: isEnlarged,
    map,
    // The padding keeps the controls above the system's navigation bar.
    panel: { ...panel, paddingBottom: bottom },
    figures: { marginTop: figuresTop, height: figuresHeight },
    /** The space for the figures, without their margins. */
    space: { width: panel.width - 2 * MARGIN, height: figuresHeight - MARGIN },
    banner: (isEnlarged ? { top: top + GLOVE_TARGET } : map) satisfies ViewStyle,
    menu: { top, right: isPortrait || isEnlarged ? 0 : normalPanel.width },
  };
}
