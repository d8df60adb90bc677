import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { PlatformFailure } from '@/platform/failure';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { type CapturePurpose, type FormRoute, useCapturePurpose } from './interruptedCapture';

interface MediaSheet {
  /** Selects the sheet's texts. */
  picker: CapturePurpose['picker'];
  /** The form that gets a photo or video whose recording was interrupted; by default this screen. */
  form?: FormRoute;
  // Each opens its source and passes on what the rider picks.
  fromCamera: (purpose: CapturePurpose) => Promise<void>;
  fromLibrary: () => Promise<void>;
  /** Passes on what the rider has taken before an interruption. */
  fromFile: (path: string) => Promise<void>;
  /** Called with true when the camera or the library opens, and with false when it has closed, whatever the result. */
  setMediaLoading?: (isLoading: boolean) => void;
  /** Shows an error to the rider. */
  showError: (alert: { readonly title: string; readonly message: string }) => void;
}

/** Returns a function that lets the rider choose between the camera and the library. */
export function useMediaSheet({ picker, form, setMediaLoading, showError, ...sources }: MediaSheet) {
  const texts = `client.newsFeedTab.composeScreen.${picker}` as const;

  function report(error: unknown) {
    const isRefused = error instanceof PlatformFailure && error.code === 'refused';
    if (!isRefused) logger.error(error);
    const reason = isRefused ? 'permissionsError' : 'generalError';
    showError({ title: I18n.t(`${texts}.${reason}.title`), message: I18n.t(`${texts}.${reason}.message`) });
  }

  function run(pick: () => Promise<void>) {
    setMediaLoading?.(true);
    return pick()
      .catch(report)
      .finally(() => setMediaLoading?.(false));
  }

  const purpose = useCapturePurpose(picker, form, (path) => void run(() => sources.fromFile(path)));
  const [open] = useDynamicActionSheet({
    title: I18n.t(`${texts}.title`),
    options: [
      {
        display: I18n.t(`${texts}.recordOption`),
        handler: () => void run(() => sources.fromCamera(purpose)),
      },
      { display: I18n.t(`${texts}.galleryOption`), handler: () => void run(sources.fromLibrary) },
    ],
    cancelText: I18n.t(`${texts}.cancel`),
  });
  return open;
}
