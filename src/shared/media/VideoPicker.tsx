import type { ReactNode } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';
import { crashReports } from '@/platform/crashReports';
import { mediaPicker, type PickedMedia, type PickOptions } from '@/platform/mediaPicker';
import { deleteOldPickedFiles } from '@/platform/temporaryFiles';
import { useIsAdmin } from '@/shared/profile/useMyProfile';
import type { FormRoute } from './interruptedCapture';
import { useMediaSheet } from './useMediaSheet';
import { formatOf, type VideoError, validateVideo } from './validateVideo';

interface Props {
  videoPickerOptions?: Omit<PickOptions, 'kind' | 'limit'>;
  /** Gets the picked video once it is known to be valid. */
  videoSetter: (videos: readonly [PickedMedia]) => void;
  /**
   * Called with true when the camera or the library opens, and with false when the video is ready or the rider has
   * cancelled.
   */
  setMediaLoading?: (isLoading: boolean) => void;
  /** The form to which the video leads, if this picker is not part of it. */
  form?: FormRoute;
  /** Renders the control that opens the picker. */
  children: (picker: { onPress: () => void }) => ReactNode;
}

/** Lets the rider take a video or choose one from the library. Shows why a video can't be uploaded. */
export function VideoPicker({ videoPickerOptions, videoSetter, setMediaLoading, form, children }: Props) {
  const { VIDEO_COMPRESSION_SETTING: compression, VIDEO_PICKER_CLEAN_BEFORE_OPEN } = useConfig();
  const isAdmin = useIsAdmin();
  const options: PickOptions = { compression, ...videoPickerOptions, kind: 'video' };
  const analytics = Analytics.logEvent(Prefixes.VIDEO);

  function passOn([video]: readonly PickedMedia[]): void {
    if (!video) {
      logger.error('The rider left without a video');
      return;
    }
    const error = validate(video, isAdmin);
    if (error) showError(error);
    else videoSetter([video]);
  }

  const onPress = useMediaSheet({
    picker: 'videoPicker',
    form,
    async fromCamera(purpose) {
      analytics.picker_record().send();
      crashReports.addBreadcrumb({ message: 'Opened device camera' });
      if (VIDEO_PICKER_CLEAN_BEFORE_OPEN) freeStorage();
      passOn(await mediaPicker.openCamera(options, purpose));
    },
    async fromLibrary() {
      analytics.picker_from_gallery().send();
      crashReports.addBreadcrumb({ message: 'Opened device picker' });
      passOn(await mediaPicker.openLibrary(options));
    },
    fromFile: async (path) => passOn(await mediaPicker.readFile(path, options)),
    setMediaLoading,
    showError,
  });
  return children({ onPress });
}

/** Tries to free storage. A failure is ignored, since the camera may have enough. */
function freeStorage(): void {
  try {
    deleteOldPickedFiles();
  } catch (error) {
    logger.warn(error);
  }
}

function validate(video: PickedMedia, isAdmin: boolean): VideoError | undefined {
  const analytics = Analytics.logEvent(Prefixes.VIDEO);
  const { size, width, height, mime, duration } = video;
  const details = { size, width, height, mime, duration };
  analytics.begin_validation().sendWithParameters(details);
  const error = validateVideo(video, isAdmin);
  const outcome = error ? analytics.fail_validation() : analytics.completed_validation();
  outcome.sendWithParameters({ ...details, fileExtension: formatOf(video) });
  return error;
}

function showError(error: VideoError): void {
  const cancel = I18n.t('client.newsFeedTab.composeScreen.videoPickerDurationTooLong.buttons.cancel');
  showAlert({ ...error, buttons: [{ text: cancel, style: 'cancel' }], cancelable: true });
}
