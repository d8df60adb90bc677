/*
 * Shows three words one after the other, announces each, and then tells its parent that the
 * countdown is over.
 */
import { useState } from 'react';
import { I18n } from '@/localization';
import { fitText } from '@/platform/fitText';
import { useAnnouncement } from '@/shared/announce';
import { CenteredXY } from '@/shared/components/layout';
import { useInterval } from '@/shared/hooks/useInterval';
import { Title1 } from '@/shared/typography';

const words = ['READY', 'SET', 'GO'] as const;
const WORD_MS = 1_500;

/** Counts down with "ready, set, go". The ride is already being recorded. */
export function ReadyFooter({ onComplete }: { onComplete: () => void }) {
  const [step, setStep] = useState(0);
  // The steps 0, 1 and 2 last 1.5 s each, so `onComplete` is called after about 4.5 s. `step`
  // never exceeds 2.
  useInterval(() => (step + 1 < words.length ? setStep(step + 1) : onComplete()), WORD_MS);
  const word = I18n.t(`client.activities.tracking.${words[step] ?? 'GO'}`);
  return (
    <CenteredXY {...useAnnouncement(word)}>
      <Title1 key={word} {...fitText} color="blue">
        {word}
      </Title1>
    </CenteredXY>
  );
}
