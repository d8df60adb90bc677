import { showAlert } from '@/platform/alerts';

interface Confirmation {
  title: string;
  message?: string;
  /** The text of the button that cancels. */
  cancel: string;
  /** The text of the button that confirms. */
  confirm: string;
  isDestructive?: boolean;
}

/** Asks the rider to confirm an action. Resolves with false if the rider cancels or dismisses the alert. */
export function confirm({ title, message, isDestructive, ...texts }: Confirmation): Promise<boolean> {
  return new Promise((resolve) => {
    showAlert({
      title,
      message,
      buttons: [
        { text: texts.cancel, style: 'cancel', onPress: () => resolve(false) },
        {
          text: texts.confirm,
          style: isDestructive ? 'destructive' : 'default',
          onPress: () => resolve(true),
        },
      ],
    });
  });
}
