import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CORNER_BUTTON_SIZE } from '@/shared/map/CornerButton';

/** The heights of the sheet below the map, from low to high. Each shows more of the ride. */
export type FooterLevel = 0 | 1 | 2;

/** The lowest height, without the system's bar below it. */
export const FOOTER_XS = 220;
const FOOTER_MD = 480;
/** What the map shows above the sheet at least, below the buttons at the top: the button that centres the map. */
const MIN_MAP_HEIGHT = 80;

/** The sheet's heights in points, and those of them that the window has room for. */
export function useFooterSizing() {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // The buttons at the top stay visible.
  const full = window.height - top - CORNER_BUTTON_SIZE;
  const heights = [FOOTER_XS + bottom, FOOTER_MD + bottom, full] as const;
  const levels: readonly FooterLevel[] = heights[1] + MIN_MAP_HEIGHT < full ? [0, 1, 2] : [0, 2];
  return { heights, levels };
}
