import type { StyleProp } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useLatest } from '@/shared/hooks/useLatest';
import type { DrawingStyle } from '@/shared/icons/drawnIcons';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { withName } from '@/shared/utilities/names';

interface StarIconProps {
  featured?: boolean;
  style?: StyleProp<DrawingStyle>;
}

interface FeatureProps extends Pick<StarIconProps, 'featured'> {
  /** Identifies the picture for screen readers. */
  name?: string;
  /** Toggles whether the picture is featured. Called after the rider has confirmed. */
  setFeatured: () => void;
}

const texts = 'client.components.featureImage.actionsheet';

/** The button that makes a picture the featured one of its gallery. */
export function Feature({ name, featured = false, setFeatured }: FeatureProps) {
  // Further pictures may arrive while the sheet is open.
  const latest = useLatest(setFeatured);
  const display = I18n.t(`${texts}.${featured ? 'unfeature' : 'feature'}`);
  const [open] = useDynamicActionSheet({
    options: [{ display, handler: () => latest.current() }],
    cancelText: I18n.t(`${texts}.cancel`),
  });
  return (
    <IconTouchArea accessibilityRole="button" accessibilityLabel={withName(display, name)} onPress={open}>
      <StarIcon featured={featured} />
    </IconTouchArea>
  );
}

/** Filled for the featured picture. */
export const StarIcon = ({ featured, style }: StarIconProps) => (
  <Icon
    name={IconNames[featured ? 'Star-Filled' : 'Star-Outline']}
    size={40}
    color={colors.white}
    style={style}
  />
);
