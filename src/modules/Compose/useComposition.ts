import { useEffect, useRef, useState } from 'react';
import { isStillThere } from '@/platform/temporaryFiles';
import { useKeeper } from '@/shared/hooks/useKeeper';
import { useSendOnce } from '@/shared/hooks/useSendOnce';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { isEqual } from '@/store/domain/isEqual';
import { useAppStore } from '@/store/hooks';
import type { Composition } from './composition';
import { actionCreators } from './draftsSlice';

interface Composing {
  readonly composition: Composition;
  readonly change: (changes: Partial<Composition>) => void;
  /** Whether it is being saved since before the composer was opened: the rider had left, and has come back. */
  readonly isUnderWay: boolean;
  /** Saves what is composed. Once that has worked out there is nothing to come back to. */
  readonly save: (task: () => Promise<void>) => Promise<void>;
  /** The rider puts it aside for good. */
  readonly discard: () => void;
}

/**
 * What the rider composes. It is kept on the device while they write: after Back, a reload or the end of the application
 * the same composer goes on where it was.
 */
export function useComposition(composer: string, initial: Composition, onSaved: () => void): Composing {
  const store = useAppStore();
  const key = `${useMyProfile()._id}/${composer}`;
  const [begun] = useState(initial);
  const [draft] = useState(() => {
    const kept = store.getState().drafts[key];
    return kept?.basis === begun.richText ? kept.composition : undefined;
  });
  const [composition, setComposition] = useState({ ...begun, ...draft, localMedia: begun.localMedia });
  const isDone = useRef(false);
  const change = (changes: Partial<Composition>) => setComposition((old) => ({ ...old, ...changes }));

  useKeeper(composition, () => {
    if (isDone.current) return;
    const { keepDraft, dropDraft } = actionCreators;
    const isUntouched = isEqual(composition, begun);
    store.dispatch(isUntouched ? dropDraft(key) : keepDraft(key, { basis: begun.richText, composition }));
  });

  // Picked files are the system's to clear away, and a browser's end with the page.
  useEffect(() => {
    if (!draft?.localMedia.length || begun.localMedia.length) return;
    const found = Promise.all(
      draft.localMedia.map(async (file) => ((await isStillThere(file.path)) ? [file] : [])),
    );
    return takeAnswer(found, (files) =>
      setComposition((old) => ({ ...old, localMedia: [...files.flat(), ...old.localMedia] })),
    );
  }, [draft, begun]);

  function discard() {
    isDone.current = true;
    store.dispatch(actionCreators.dropDraft(key));
  }

  const [save, isUnderWay] = useSendOnce<void>(key, () => {
    discard();
    onSaved();
  });

  return { composition, change, isUnderWay, save, discard };
}
