import { createContext, useContext } from 'react';
import type { DialogTheme } from './dialogTheme';

/** The few words that the dialogs bring themselves. Translation lives in a higher layer and hands them in. */
export interface DialogTexts {
  readonly ok: string;
  readonly cancel: string;
  readonly copyLink: string;
  /** Takes the place of `copyLink` for a moment, once the link is copied. */
  readonly copied: string;
  readonly email: string;
  readonly textMessage: string;
  readonly download: string;
}

export const englishDialogTexts: DialogTexts = {
  ok: 'OK',
  cancel: 'Cancel',
  copyLink: 'Copy link',
  copied: 'Copied',
  email: 'E-mail',
  textMessage: 'Text message',
  download: 'Download',
};

interface DialogSurroundings {
  readonly theme: DialogTheme;
  readonly texts: DialogTexts;
}

export const DialogContext = createContext<DialogSurroundings | null>(null);

/** What `DialogHost` gives to the dialog that it shows. */
export function useDialogSurroundings(): DialogSurroundings {
  const surroundings = useContext(DialogContext);
  if (!surroundings) throw new Error('Dialogs are drawn by DialogHost only: open them with openDialog().');
  return surroundings;
}
