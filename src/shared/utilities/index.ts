/** An overview of the small functions that screens share. Import each from its own file: this one loads them all. */
export { retry } from '@/api/retries';
export { Validator, ValidatorBuilder } from '@/shared/forms/validators';
export { formatDeviceUri, removeFilePrefix, removeProtocol } from '@/shared/media/paths';
export { scaleImageHeight } from '@/shared/media/sizes';
export {
  getAvatarUrl,
  getCurrentUserAvatar,
  getUserAvatar,
  getUserAvatarUrl,
} from '@/shared/profile/avatarUrls';
export { isClubPost, isNonEmptyArray, isVideo } from './content';
export { getCrossPlatformEmailLink, getCrossPlatformSMSLink, getLinkToNativeAppStore } from './links';
export { capitalize, getPostTypeName, quantify, truncate, truncateHeader } from './names';
export { DAY, round, safeRotationNumber } from './numbers';
export { useWindowBreadth } from './window';
