import { deviceInformation } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { getCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { crashReports } from '@/platform/crashReports';
import type { PickedMedia } from '@/platform/mediaPicker';
import { extensionOf } from './paths';

/** Tells the rider why a video can't be uploaded. */
export interface VideoError {
  readonly title: string;
  readonly message: string;
}

const texts = 'client.newsFeedTab.composeScreen';

/**
 * Validates the format of a video, whether it can be read, its length and its size, in this order. Returns the first
 * error.
 */
export function validateVideo(video: PickedMedia, isAdmin: boolean): VideoError | undefined {
  const { VIDEO_SUPPORTED_FORMATS, VIDEO_MAX_DURATION_MS, VIDEO_MAX_SIZE } = configService.unsafeConfig();
  if (!toList(VIDEO_SUPPORTED_FORMATS).includes(formatOf(video))) {
    return {
      title: I18n.t(`${texts}.videoUnsupportedFileType.title`),
      message: I18n.t(`${texts}.videoUnsupportedFileType.message`),
    };
  }
  if (!isReadable(video)) {
    return {
      title: I18n.t(`${texts}.videoPicker.generalError.title`),
      message: I18n.t(`${texts}.videoPicker.generalError.message`),
    };
  }
  if (isTooLong(video.duration, isAdmin)) {
    return {
      title: I18n.t(`${texts}.videoPickerDurationTooLong.title`),
      message: I18n.t(`${texts}.videoPickerDurationTooLong.message`, {
        humanTime: formatDuration(VIDEO_MAX_DURATION_MS),
      }),
    };
  }
  if (video.size > VIDEO_MAX_SIZE) {
    return {
      title: I18n.t(`${texts}.videoPickerSizeTooBig.title`),
      message: I18n.t(`${texts}.videoPickerSizeTooBig.message`),
    };
  }
  return undefined;
}

/**
 * The extension of the file's name, or else of its path: in browsers paths have none, and on Android all end in ".mp4".
 */
export const formatOf = ({ name = '', path }: PickedMedia): string => extensionOf(name) || extensionOf(path);

/** A readable video may lack some of these values, so one missing value proves nothing. */
const isReadable = ({ width, size, duration }: PickedMedia): boolean => width > 0 || (size > 0 && !!duration);

function isTooLong(duration: number | undefined, isAdmin: boolean): boolean {
  // Not every device reports the duration, and browsers report some videos as infinite.
  if (!duration || !Number.isFinite(duration)) {
    crashReports.addBreadcrumb({
      message: `Video duration claims to be ${duration}`,
      category: 'video-validation',
      data: { duration, ...deviceInformation },
    });
    return false;
  }
  return duration > maxDurationFor(isAdmin);
}

function maxDurationFor(isAdmin: boolean): number {
  const config = configService.unsafeConfig();
  const usual = config.VIDEO_MAX_DURATION_MS;
  if (isAdmin) return Math.max(usual, config.VIDEO_ABSOLUTE_MAX_DURATION_MS);
  const isListed = toList(config.VIDEO_INCREASED_DURATION_USERS).includes(getCurrentUserId() ?? '');
  return isListed ? Math.max(usual, config.VIDEO_INCREASED_MAX_DURATION_MS) : usual;
}

const toList = (entries: string): readonly string[] => entries.split(',').filter(Boolean);

/** Rounded down to ten seconds. In English in every language. */
function formatDuration(ms: number): string {
  const seconds = Math.floor(ms / 10_000) * 10;
  return seconds < 120 ? `${seconds} seconds` : `${Math.floor(seconds / 60)} minutes`;
}
