/** What has happened around the rider. */
export const NotificationsScreen = () => null;
