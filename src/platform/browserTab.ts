/**
 * The window whose address and title the rider sees. On a wide screen the application stands in a frame inside
 * its own page; everywhere else it is the page itself.
 */
export const browserTab = (): Window => window.frameElement?.ownerDocument.defaultView ?? window;
