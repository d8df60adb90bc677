/** An overview of the small functions that screens share. Import each from its own file: this one loads them all. */
export { retry } from '@/api/retries';
export { Validator, ValidatorBuilder } from '@/shared/forms/validators';
export { formatDeviceUri } from '@/shared/media/paths';
export { scaleImageHeight } from '@/shared/media/sizes';
export {
  getAvatarUrl,
  getCurrentUserAvatar,
  getUserAvatar,
  getUserAvatarUrl,
} from '@/shared/profile/avatarUrls';
export {
  capitalize,
  isNonEmptyArray,
  removeFilePrefix,
  removeProtocol,
  round,
} from '@/shared/unused/utilities';
export { isClubPost, isVideo } from './content';
export { getCrossPlatformEmailLink, getCrossPlatformSMSLink, getLinkToNativeAppStore } from './links';
export { getPostTypeName, quantify, truncate, truncateHeader } from './names';
export { DAY, safeRotationNumber } from './numbers';
export { useWindowBreadth } from './window';
