import { useState } from 'react';
import { type DialogTexts, useDialogContext } from './dialogContext';
import { openDialog } from './dialogQueue';
import { SheetDialog } from './SheetDialog';

interface ShareWay {
  text: keyof DialogTexts;
  /** Replaces `text` for a moment after `go` has succeeded, if nothing else shows the success. */
  doneText?: keyof DialogTexts;
  go: () => void | Promise<void>;
}

interface Shared {
  title?: string;
  message?: string;
}

export type ShareAnswer = 'shared' | 'dismissed';

interface ShareDialogProps extends Shared {
  ways: readonly ShareWay[];
  onAnswer: (answer: ShareAnswer) => void;
  onFailed: (error: unknown) => void;
}

export function openShareDialog(shared: Shared, ways: readonly ShareWay[]): Promise<ShareAnswer> {
  return new Promise((resolve, reject) => {
    openDialog((close) => (
      <ShareDialog
        {...shared}
        ways={ways}
        onAnswer={(answer) => {
          close();
          resolve(answer);
        }}
        onFailed={(error) => {
          close();
          reject(error);
        }}
      />
    ));
  });
}

function ShareDialog({ title, message, ways, onAnswer, onFailed }: ShareDialogProps) {
  const { texts } = useDialogContext();
  const [done, setDone] = useState<ShareWay>();

  async function take(way: ShareWay) {
    try {
      await way.go();
    } catch (error) {
      onFailed(error);
      return;
    }
    if (!way.doneText) return onAnswer('shared');
    setDone(way);
    setTimeout(() => onAnswer('shared'), 900);
  }

  return (
    <SheetDialog
      title={title}
      message={message}
      options={ways.map((way) => ({ text: texts[(way === done && way.doneText) || way.text] }))}
      cancelText={texts.cancel}
      onAnswer={(index) => {
        const way = index === null ? undefined : ways[index];
        if (done) onAnswer('shared');
        else if (way) void take(way);
        else onAnswer('dismissed');
      }}
    />
  );
}
