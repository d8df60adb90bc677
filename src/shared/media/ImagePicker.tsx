import type { ReactNode } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';
import { PlatformFailure } from '@/platform/failure';
import { mediaPicker, type PickedMedia, type PickOptions } from '@/platform/mediaPicker';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';

interface Props {
  /** Several uncropped pictures of at most 1200 × 1200 pixels, unless this says otherwise. */
  imagePickerOptions?: Omit<PickOptions, 'kind'>;
  /** Gets the pictures that were picked, one at least. */
  imageSetter: (pictures: readonly PickedMedia[]) => void;
  /** Told when the camera or the library opens, and when the pictures are ready or there won't be any. */
  setMediaLoading?: (isLoading: boolean) => void;
  /** Draws what opens the picker. */
  children: (picker: { onPress: () => void }) => ReactNode;
}

const texts = 'client.newsFeedTab.composeScreen.imagePicker';

/** Lets the rider take pictures or choose them from the device. */
export function ImagePicker({ imagePickerOptions, imageSetter, setMediaLoading, children }: Props) {
  const { POST_MAX_MEDIA_ITEMS } = useConfig();
  const options: PickOptions = { limit: POST_MAX_MEDIA_ITEMS, maxSize: 1200, ...imagePickerOptions };
  const analytics = Analytics.logEvent(Prefixes.IMAGE);

  async function pick(open: (options: PickOptions) => Promise<PickedMedia[]>) {
    setMediaLoading?.(true);
    try {
      const pictures = await open(options);
      if (pictures.length) imageSetter(pictures);
    } catch (error) {
      const isRefused = error instanceof PlatformFailure && error.code === 'refused';
      if (!isRefused) logger.error(error);
      const reason = isRefused ? 'permissionsError' : 'generalError';
      showAlert({ title: I18n.t(`${texts}.${reason}.title`), message: I18n.t(`${texts}.${reason}.message`) });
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
          analytics.picker_camera().send();
          void pick(mediaPicker.openCamera);
        },
      },
      {
        display: I18n.t(`${texts}.galleryOption`),
        handler() {
          analytics.picker_from_gallery().send();
          void pick(mediaPicker.openLibrary);
        },
      },
    ],
    cancelText: I18n.t(`${texts}.cancel`),
  });

  return children({ onPress });
}
