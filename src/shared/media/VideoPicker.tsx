import type { ReactNode } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';
import { crashReports } from '@/platform/crashReports';
import { PlatformFailure } from '@/platform/failure';
import { mediaPicker, type PickedMedia, type PickOptions } from '@/platform/mediaPicker';
import { clearOldPicks } from '@/platform/temporaryFiles';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useIsAdmin } from '@/shared/profile/useMyProfile';
import { extensionOf, findVideoFault, type VideoFault } from './videoFault';

interface Props {
  videoPickerOptions?: Omit<PickOptions, 'kind' | 'limit'>;
  /** Gets the one video that was picked, once it is known that it can be uploaded. */
  videoSetter: (videos: readonly [PickedMedia]) => void;
  /** Told when the camera or the library opens, and when the video is ready or there won't be any. */
  setMediaLoading?: (isLoading: boolean) => void;
  /** Draws what opens the picker. */
  children: (picker: { onPress: () => void }) => ReactNode;
}

const texts = 'client.newsFeedTab.composeScreen.videoPicker';

/** Lets the rider take a video or choose one from the device, and says why when it cannot be uploaded. */
export function VideoPicker({ videoPickerOptions, videoSetter, setMediaLoading, children }: Props) {
  const { VIDEO_COMPRESSION_SETTING, VIDEO_PICKER_CLEAN_BEFORE_OPEN } = useConfig();
  const isAdmin = useIsAdmin();
  const analytics = Analytics.logEvent(Prefixes.VIDEO);

  async function pick(open: (options: PickOptions) => Promise<PickedMedia[]>) {
    setMediaLoading?.(true);
    try {
      const [video] = await open({
        compression: VIDEO_COMPRESSION_SETTING,
        ...videoPickerOptions,
        kind: 'video',
      });
      if (!video) return logger.error('The rider left without a video');
      const fault = check(video, isAdmin);
      if (fault) explain(fault);
      else videoSetter([video]);
    } catch (error) {
      const isRefused = error instanceof PlatformFailure && error.code === 'refused';
      if (!isRefused) logger.error(error);
      const reason = isRefused ? 'permissionsError' : 'generalError';
      explain({ title: I18n.t(`${texts}.${reason}.title`), message: I18n.t(`${texts}.${reason}.message`) });
    } finally {
      setMediaLoading?.(false);
    }
  }

  const [onPress] = useDynamicActionSheet({
    title: I18n.t(`${texts}.title`),
    options: [
      {
        display: I18n.t(`${texts}.recordOption`),
        handler() {
          analytics.picker_record().send();
          crashReports.addBreadcrumb({ message: 'Opened device camera' });
          void pick(async (options) => {
            if (VIDEO_PICKER_CLEAN_BEFORE_OPEN) makeRoom();
            return mediaPicker.openCamera(options);
          });
        },
      },
      {
        display: I18n.t(`${texts}.galleryOption`),
        handler() {
          analytics.picker_from_gallery().send();
          crashReports.addBreadcrumb({ message: 'Opened device picker' });
          void pick(mediaPicker.openLibrary);
        },
      },
    ],
    cancelText: I18n.t(`${texts}.cancel`),
  });

  return children({ onPress });
}

/** Without more room the camera may still have enough. */
function makeRoom(): void {
  try {
    clearOldPicks();
  } catch (error) {
    logger.warn(error);
  }
}

function check(video: PickedMedia, isAdmin: boolean): VideoFault | undefined {
  const analytics = Analytics.logEvent(Prefixes.VIDEO);
  const { size, width, height, mime, duration } = video;
  const details = { size, width, height, mime, duration };
  analytics.begin_validation().sendWithParameters(details);
  const fault = findVideoFault(video, isAdmin);
  const outcome = fault ? analytics.fail_validation() : analytics.completed_validation();
  outcome.sendWithParameters({ ...details, fileExtension: extensionOf(video) });
  return fault;
}

function explain(fault: VideoFault): void {
  const cancel = I18n.t('client.newsFeedTab.composeScreen.videoPickerDurationTooLong.buttons.cancel');
  showAlert({ ...fault, buttons: [{ text: cancel, style: 'cancel' }], cancelable: true });
}
