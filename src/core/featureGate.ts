import { androidApiLevel, deviceInfo } from '@/platform/deviceInfo';
import { Analytics, deviceInformation, Prefixes } from './analytics';
import { configService } from './config/configService';

/** Features that old devices do not support. */
export const FeatureGate = {
  videoEnabled(): boolean {
    const lastUnsupported = configService.unsafeConfig().VIDEO_FEATURE_FILTER_ANDROID_VERSION;
    if (!lastUnsupported || deviceInfo.platformOs !== 'android' || (androidApiLevel ?? 0) > lastUnsupported) {
      return true;
    }
    Analytics.logEvent(Prefixes.VIDEO).blocked_by_version_limit().sendWithParameters(deviceInformation);
    return false;
  },
};
