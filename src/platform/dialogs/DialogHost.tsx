import { useSyncExternalStore } from 'react';
import { DialogContext, type DialogTexts, englishDialogTexts } from './dialogContext';
import { currentDialog, subscribeToDialogs } from './dialogQueue';
import { type DialogScheme, useDialogTheme } from './dialogTheme';

interface DialogHostProps {
  /** The application's theme. By default dialogs follow the system's. */
  theme?: DialogScheme;
  texts?: Partial<DialogTexts>;
}

/**
 * Renders the alerts and sheets that the system doesn't provide. Mounted once, outside the navigators, so
 * that a dialog stays open when its screen closes.
 */
export function DialogHost({ theme: scheme, texts }: DialogHostProps) {
  const dialog = useSyncExternalStore(subscribeToDialogs, currentDialog);
  const theme = useDialogTheme(scheme);

  if (!dialog) return null;
  return (
    <DialogContext key={dialog.id} value={{ theme, texts: { ...englishDialogTexts, ...texts } }}>
      {dialog.element}
    </DialogContext>
  );
}
