import { useSyncExternalStore } from 'react';
import { DialogContext, type DialogTexts, englishDialogTexts } from './dialogContext';
import { currentDialog, watchDialogs } from './dialogQueue';
import { type DialogScheme, useDialogTheme } from './dialogTheme';

export interface DialogHostProps {
  /** The application's setting; without it the dialogs follow the system's scheme. */
  theme?: DialogScheme;
  texts?: Partial<DialogTexts>;
}

/**
 * Shows the alerts and sheets that the device has none of its own for. Mounted once, outside the
 * navigators, so that a dialog outlives the screen that opened it.
 */
export function DialogHost({ theme: scheme, texts }: DialogHostProps) {
  const dialog = useSyncExternalStore(watchDialogs, currentDialog, currentDialog);
  const theme = useDialogTheme(scheme);

  if (!dialog) return null;
  return (
    <DialogContext key={dialog.id} value={{ theme, texts: { ...englishDialogTexts, ...texts } }}>
      {dialog.element}
    </DialogContext>
  );
}
