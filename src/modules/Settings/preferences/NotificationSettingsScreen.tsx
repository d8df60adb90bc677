/** What the rider wants to hear of. */
export const NotificationSettingsScreen = () => null;
