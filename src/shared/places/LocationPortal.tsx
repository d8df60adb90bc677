import { LocationSelectorOverlay, type LocationSelectorOverlayProps } from './LocationSelectorOverlay';

interface LocationPortalProps extends LocationSelectorOverlayProps {
  isVisible: boolean;
}

/** The place chooser over the events map, the header and the tab bar. Each time it opens it begins anew. */
export const LocationPortal = ({ isVisible, ...overlay }: LocationPortalProps) =>
  isVisible && <LocationSelectorOverlay {...overlay} />;
