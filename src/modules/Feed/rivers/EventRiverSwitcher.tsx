/** What is on near by. */
export const EventRiverSwitcher = (_props: { isReady: boolean }) => null;
