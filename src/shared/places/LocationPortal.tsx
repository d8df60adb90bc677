import { useBackButton } from '@/shared/navigation/useBackButton';
import { BlackPortal } from '@/shared/portals/BlackPortal';
import { LocationSelectorOverlay, type LocationSelectorOverlayProps } from './LocationSelectorOverlay';

interface LocationPortalProps extends LocationSelectorOverlayProps {
  isVisible: boolean;
  /** The Back button was pressed. */
  onRequestClose: () => void;
}

/** The place chooser of the events map, above the tab bar. Each time it opens it begins anew. */
export function LocationPortal({ isVisible, onRequestClose, ...overlay }: LocationPortalProps) {
  useBackButton(() => {
    if (isVisible) onRequestClose();
    return isVisible;
  });
  return (
    <BlackPortal name="events-location-selector">
      {isVisible ? <LocationSelectorOverlay {...overlay} /> : undefined}
    </BlackPortal>
  );
}
