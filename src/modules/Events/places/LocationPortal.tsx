import { useState } from 'react';
import { I18n } from '@/localization';
import { BareModal } from '@/shared/modals/BareModal';
import { LocationSelectorOverlay, type LocationSelectorOverlayProps } from './LocationSelectorOverlay';

interface LocationPortalProps extends Omit<LocationSelectorOverlayProps, 'onUseMap'> {
  isVisible: boolean;
}

/** Shows the place chooser above the events map, the header and the tab bar. Its state is reset each time it opens. */
export const LocationPortal = ({ isVisible, ...overlay }: LocationPortalProps) =>
  isVisible && <Chooser {...overlay} />;

function Chooser(overlay: Omit<LocationPortalProps, 'isVisible'>) {
  const [isMapVisible, setIsMapVisible] = useState(false);
  return (
    <BareModal
      shape="page"
      label={I18n.t('client.newsFeedTab.locationSelectorListTitle')}
      isSeeThrough={isMapVisible}
      onClose={overlay.onClose}
    >
      <LocationSelectorOverlay {...overlay} onUseMap={setIsMapVisible} />
    </BareModal>
  );
}
