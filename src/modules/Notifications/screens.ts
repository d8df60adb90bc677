/** What navigation opens. */
export { NotificationsScreen } from './list/NotificationsScreen';
