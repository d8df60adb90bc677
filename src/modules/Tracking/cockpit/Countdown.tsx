/*
 * Replaces one word with the next at a fixed interval and reports the end after the last one has
 * had its full time. The step is the only state; the word and its font size follow from it in each
 * render.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { useAnnouncement } from '@/shared/announce';
import { useInterval } from '@/shared/hooks/useInterval';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { InterstateBlack } from '@/shared/typography';

const words = ['READY', 'SET', 'GO'] as const;
const WORD_MS = 1_500;
// Relative to the font size: the width of a capital letter, and the line height.
const LETTER_WIDTH = 0.75;
const LINE_HEIGHT = 1.3;

interface CountdownProps {
  space: { readonly width: number; readonly height: number };
  onComplete: () => void;
}

/** Shows "ready, set, go". The ride is already being recorded. */
export function Countdown({ space, onComplete }: CountdownProps) {
  const [step, setStep] = useState(0);
  // Steps 0 and 1 advance, step 2 completes: 3 * 1.5 s = 4.5 s in all. The step then stays at 2,
  // so the parent has to unmount the countdown when `onComplete` is called.
  useInterval(() => (step + 1 < words.length ? setStep(step + 1) : onComplete()), WORD_MS);
  const word = I18n.t(`client.activities.tracking.${words[step] ?? 'GO'}`);
  // The longest side wins nothing here, the tighter limit does: five letters in a width of 375
  // allow 375 / (0.75 * 5) = 100, a height of 200 allows 140, so the size is 100.
  const size = Math.min(space.width / (LETTER_WIDTH * word.length), 0.7 * space.height);
  return (
    <Centered {...useAnnouncement(word)}>
      <Word
        allowFontScaling={false}
        numberOfLines={1}
        style={{ fontSize: size, lineHeight: LINE_HEIGHT * size }}
      >
        {word}
      </Word>
    </Centered>
  );
}

const Centered = styled(View)({ flex: 1, alignItems: 'center', justifyContent: 'center' });
const Word = styled(InterstateBlack)({ color: colors.blue2 });
