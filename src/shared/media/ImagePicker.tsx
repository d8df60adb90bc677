import type { ReactNode } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { showAlert } from '@/platform/alerts';
import { mediaPicker, PartlyPickedError, type PickedMedia, type PickOptions } from '@/platform/mediaPicker';
import { useMediaSheet } from './useMediaSheet';

interface Props {
  /** By default several uncropped pictures of at most 1200 × 1200 pixels. */
  imagePickerOptions?: Omit<PickOptions, 'kind'>;
  /** Gets the picked pictures, at least one. */
  imageSetter: (pictures: readonly PickedMedia[]) => void;
  /**
   * Called with true when the camera or the library opens, and with false when the pictures are ready or the rider has
   * cancelled.
   */
  setMediaLoading?: (isLoading: boolean) => void;
  /** Renders the control that opens the picker. */
  children: (picker: { onPress: () => void }) => ReactNode;
}

/** Lets the rider take pictures or choose them from the library. */
export function ImagePicker({ imagePickerOptions, imageSetter, setMediaLoading, children }: Props) {
  const { POST_MAX_MEDIA_ITEMS } = useConfig();
  const options: PickOptions = { limit: POST_MAX_MEDIA_ITEMS, maxSize: 1200, ...imagePickerOptions };
  const analytics = Analytics.logEvent(Prefixes.IMAGE);
  async function passOn(picked: Promise<readonly PickedMedia[]>) {
    try {
      const pictures = await picked;
      if (pictures.length) imageSetter(pictures);
    } catch (error) {
      if (error instanceof PartlyPickedError) imageSetter(error.picked);
      throw error;
    }
  }
  const onPress = useMediaSheet({
    picker: 'imagePicker',
    async fromCamera(purpose) {
      analytics.picker_camera().send();
      await passOn(mediaPicker.openCamera(options, purpose));
    },
    async fromLibrary() {
      analytics.picker_from_gallery().send();
      await passOn(mediaPicker.openLibrary(options));
    },
    fromFile: (path) => passOn(mediaPicker.readFile(path, options)),
    setMediaLoading,
    showError: showAlert,
  });
  return children({ onPress });
}
