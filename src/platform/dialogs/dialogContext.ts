import { createContext, useContext } from 'react';
import type { DialogTheme } from './dialogTheme';

/** The dialogs' own texts. Translations are passed in by a higher layer. */
export interface DialogTexts {
  readonly ok: string;
  readonly cancel: string;
  readonly copyLink: string;
  /** Replaces `copyLink` for a moment after the link was copied. */
  readonly copied: string;
  readonly email: string;
  readonly textMessage: string;
}

export const englishDialogTexts: DialogTexts = {
  ok: 'OK',
  cancel: 'Cancel',
  copyLink: 'Copy link',
  copied: 'Copied',
  email: 'E-mail',
  textMessage: 'Text message',
};

interface DialogContextValue {
  readonly theme: DialogTheme;
  readonly texts: DialogTexts;
}

export const DialogContext = createContext<DialogContextValue | null>(null);

/** The theme and texts that `DialogHost` provides. */
export function useDialogContext(): DialogContextValue {
  const context = useContext(DialogContext);
  if (!context) throw new Error('Dialogs are rendered by DialogHost only: open them with openDialog().');
  return context;
}
