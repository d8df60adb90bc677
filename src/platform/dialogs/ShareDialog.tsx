/*
 * Offers ways to share in a sheet and reports how it ended. The promise gives "shared" or
 * "dismissed", and rejects if the chosen option fails. A chosen option runs while the sheet is
 * still open; the sheet then closes at once, or first shows the option's `doneText` for a moment.
 */
import { useState } from 'react';
import { type DialogTexts, useDialogContext } from './dialogContext';
import { openDialog } from './dialogQueue';
import { SheetDialog } from './SheetDialog';

interface ShareOption {
  text: keyof DialogTexts;
  /** Replaces `text` for a moment after `run` has succeeded, if nothing else shows the success. */
  doneText?: keyof DialogTexts;
  run: () => void | Promise<void>;
}

interface ShareDialogTexts {
  title?: string;
  message?: string;
}

export type ShareAnswer = 'shared' | 'dismissed';

interface ShareDialogProps extends ShareDialogTexts {
  options: readonly ShareOption[];
  onAnswer: (answer: ShareAnswer) => void;
  onError: (error: unknown) => void;
}

export function openShareDialog(
  texts: ShareDialogTexts,
  options: readonly ShareOption[],
): Promise<ShareAnswer> {
  return new Promise((resolve, reject) => {
    const settle = (answer: ShareAnswer) => {
      close();
      resolve(answer);
    };
    // The dialog has to close on failure too, or it would block the queue for all later ones.
    const fail = (error: unknown) => {
      close();
      reject(error);
    };
    const close = openDialog(
      <ShareDialog {...texts} options={options} onAnswer={settle} onError={fail} />,
      () => settle('dismissed'),
    );
  });
}

function ShareDialog({ title, message, options, onAnswer, onError }: ShareDialogProps) {
  const { texts } = useDialogContext();
  const [doneOption, setDoneOption] = useState<ShareOption>();

  async function choose(option: ShareOption) {
    // Catches what `run` throws directly as well as a rejected promise.
    try {
      await option.run();
    } catch (error) {
      onError(error);
      return;
    }
    if (!option.doneText) return onAnswer('shared');
    setDoneOption(option);
    // The rider may close the sheet within these 900 ms. The second answer then changes nothing:
    // the dialog has already left the queue, and a promise settles once.
    setTimeout(() => onAnswer('shared'), 900);
  }

  return (
    <SheetDialog
      title={title}
      message={message}
      options={options.map((option) => ({
        text: texts[(option === doneOption && option.doneText) || option.text],
      }))}
      cancelText={texts.cancel}
      onAnswer={(index) => {
        const option = index === null ? undefined : options[index];
        // Once the success is shown, any press or dismissal counts as "shared", and no option runs
        // a second time.
        if (doneOption) onAnswer('shared');
        else if (option) void choose(option);
        else onAnswer('dismissed');
      }}
    />
  );
}
