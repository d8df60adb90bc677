export { MyUserAvatar, RiderAvatar } from './UserAvatar';
