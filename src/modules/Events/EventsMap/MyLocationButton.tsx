import { I18n } from '@/localization';
import { Touchable } from '@/shared/components/Touchable';
import { MapLocateIcon } from '@/shared/map/MapLocateIcon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface MyLocationButtonProps {
  onPress: () => void;
  /** The position is being determined. */
  isBusy?: boolean;
  /** The distance from the lower edge. */
  bottom?: number;
}

/** The button that moves a map to the rider's position. It is placed in the lower left corner. */
export const MyLocationButton = ({ onPress, isBusy, bottom = spacing(2) }: MyLocationButtonProps) => (
  <TouchArea
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.components.findMe.label')}
    aria-busy={isBusy}
    disabled={isBusy}
    onPress={onPress}
    style={{ marginBottom: bottom }}
  >
    <MapLocateIcon isBusy={isBusy} />
  </TouchArea>
);

const TouchArea = styled(Touchable)({ marginLeft: spacing(2) });
