import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { hasMouse } from '@/platform/pointer';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

export interface ArrowsProps {
  index: number;
  last: number;
  onIndexChange: (index: number) => void;
  /** The width to leave free at the right edge. */
  right?: number;
}

/** Previous and next buttons for devices with a mouse, which can't swipe. */
export function Arrows({ index, last, onIndexChange, right = 0 }: ArrowsProps) {
  if (!hasMouse()) return null;
  function showSlide(next: number) {
    // On the first and the last slide the arrow disappears, and a second click would open the picture behind it.
    if (next === 0 || next === last) blockDoubleTap();
    onIndexChange(next);
  }
  return (
    <>
      {index > 0 && (
        <Arrow
          accessibilityRole="button"
          accessibilityLabel={I18n.t('client.components.media.previous')}
          style={{ left: spacing(1) }}
          onPress={() => showSlide(index - 1)}
        >
          <Icon name={IconNames.Chevron} color={colors.white} />
        </Arrow>
      )}
      {index < last && (
        <Arrow
          accessibilityRole="button"
          accessibilityLabel={I18n.t('client.components.media.next')}
          style={{ right: right + spacing(1) }}
          onPress={() => showSlide(index + 1)}
        >
          <Icon name={IconNames.Chevron} color={colors.white} style={{ transform: [{ scaleX: -1 }] }} />
        </Arrow>
      )}
    </>
  );
}

const Arrow = styled(IconTouchArea)({
  position: 'absolute',
  top: '50%',
  marginTop: -22,
  borderRadius: 22,
  backgroundColor: withAlpha(colors.black, 40),
});
