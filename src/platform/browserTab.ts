/**
 * The window whose address and title the rider sees. On a wide screen `index.html` shows the application in a
 * phone-sized frame; then this is the outer window.
 */
export const browserTab = (): Window => window.frameElement?.ownerDocument.defaultView ?? window;
