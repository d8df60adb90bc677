import { deviceInformation } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { getCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { crashReports } from '@/platform/crashReports';
import type { PickedMedia } from '@/platform/mediaPicker';
import { extensionOf } from './paths';

/** Why a video cannot be uploaded, as the rider reads it. */
export interface VideoFault {
  readonly title: string;
  readonly message: string;
}

const texts = 'client.newsFeedTab.composeScreen';

/** What keeps a video from being uploaded: its format, else its length, else its size. */
export function findVideoFault(video: PickedMedia, isAdmin: boolean): VideoFault | undefined {
  const { VIDEO_SUPPORTED_FORMATS, VIDEO_MAX_DURATION_MS, VIDEO_MAX_SIZE } = configService.unsafeConfig();
  if (!listed(VIDEO_SUPPORTED_FORMATS).includes(formatOf(video))) {
    return {
      title: I18n.t(`${texts}.videoUnsupportedFileType.title`),
      message: I18n.t(`${texts}.videoUnsupportedFileType.message`),
    };
  }
  if (isTooLong(video.duration, isAdmin)) {
    return {
      title: I18n.t(`${texts}.videoPickerDurationTooLong.title`),
      message: I18n.t(`${texts}.videoPickerDurationTooLong.message`, {
        humanTime: readable(VIDEO_MAX_DURATION_MS),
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

/** Browsers' paths have no extension, and Android ends them all in ".mp4": the name goes first. It may have none either. */
export const formatOf = ({ name = '', path }: PickedMedia): string => extensionOf(name) || extensionOf(path);

function isTooLong(duration: number | undefined, isAdmin: boolean): boolean {
  // Not every device tells how long a video is, and browsers call some of them endless.
  if (!duration || !Number.isFinite(duration)) {
    crashReports.addBreadcrumb({
      message: `Video duration claims to be ${duration}`,
      category: 'video-validation',
      data: { duration, ...deviceInformation },
    });
    return false;
  }
  return duration > longestFor(isAdmin);
}

function longestFor(isAdmin: boolean): number {
  const config = configService.unsafeConfig();
  const isFavoured = listed(config.VIDEO_INCREASED_DURATION_USERS).includes(getCurrentUserId() ?? '');
  const own = isAdmin
    ? config.VIDEO_ABSOLUTE_MAX_DURATION_MS
    : isFavoured
      ? config.VIDEO_INCREASED_MAX_DURATION_MS
      : 0;
  return Math.max(config.VIDEO_MAX_DURATION_MS, own);
}

const listed = (entries: string | number): readonly string[] => String(entries).split(',').filter(Boolean);

/** Rounded down to ten seconds. The words are English in every language. */
function readable(ms: number): string {
  const seconds = Math.floor(ms / 10_000) * 10;
  return seconds < 120 ? `${seconds} seconds` : `${Math.floor(seconds / 60)} minutes`;
}
