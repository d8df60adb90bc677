import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { LocalMedia } from '@/model/records';
import { useAutosave } from '@/shared/hooks/useAutosave';
import { isBeingSent, useSendOnce } from '@/shared/hooks/useSendOnce';
import { findPickedFiles } from '@/shared/media/findPickedFiles';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { isEqual } from '@/store/domain/isEqual';
import { actionCreators, type Draft, draftKey } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';

interface Options<Form, Saved> {
  /** Tells the rider's forms apart. */
  name: string;
  begun: Form;
  /** What an unfinished form goes on with; nothing if it is out of date. */
  resume: (draft: Draft<Form>) => Form | undefined;
  /** What stays of a saved form, for who goes on with what they have saved. Mostly there is nothing to come back to. */
  rest?: (saved: Saved, form: Form) => Form | undefined;
  /** Called on the screen that has saved the form, and on the one to which the rider has come back meanwhile. */
  onSaved: (saved: Saved) => void;
}

interface FormDraft<Form, Saved> {
  readonly form: Form;
  readonly change: (changes: Partial<Form> | ((old: Form) => Partial<Form>)) => void;
  /** Whether it is being saved since before the form was opened: the rider had left, and has come back. */
  readonly isUnderWay: boolean;
  /** Saves what is in the form, which notes `tried` of it. Once that has worked out it is put aside. */
  readonly save: (task: () => Promise<Saved>, tried?: Partial<Form>) => Promise<void>;
  /** Leaves the screen, and puts the form aside for good. */
  readonly close: () => void;
  /** Puts it aside for good, and leaves the screen as it is. */
  readonly discard: () => void;
}

/**
 * What the rider puts into a form. It is kept on the device meanwhile: after Back, a reload or the end of the application
 * the same form goes on where it was.
 */
export function useFormDraft<Form extends object, Saved = void>(
  options: Options<Form, Saved>,
): FormDraft<Form, Saved> {
  const store = useAppStore();
  const navigation = useNavigation();
  const key = draftKey(useMyProfile()._id, options.name);
  const [begun] = useState(options.begun);
  const [resumed] = useState(() => {
    const kept = store.getState().drafts[key] as Draft<Form> | undefined;
    return kept && options.resume(kept);
  });
  const [form, setForm] = useState({
    ...begun,
    ...resumed,
    ...('localMedia' in begun && { localMedia: begun.localMedia }),
  });
  const isDone = useRef(false);
  const wasSent = useRef(false);
  const change: FormDraft<Form, Saved>['change'] = (changes) =>
    setForm((old) => ({ ...old, ...(typeof changes === 'function' ? changes(old) : changes) }));

  useAutosave(form, () => {
    if (isDone.current) return;
    if (isEqual(form, begun) && !wasSent.current) store.dispatch(actionCreators.dropDraft(key));
    else keep(form);
  });

  useEffect(() => {
    const kept = filesOf(resumed).filter(({ key }) => !filesOf(begun).some((file) => file.key === key));
    if (kept.length === 0) return;
    return takeAnswer(findPickedFiles(kept), (files) =>
      setForm((old) => ({ ...old, localMedia: [...files, ...filesOf(old)] })),
    );
  }, [resumed, begun]);

  function keep(form: Form) {
    store.dispatch(actionCreators.keepDraft(key, { basis: begun, form }));
  }

  function discard() {
    isDone.current = true;
    store.dispatch(actionCreators.dropDraft(key));
  }

  const [send, isUnderWay] = useSendOnce<Saved>(key, (saved) => {
    const rest = options.rest?.(saved, form);
    // The rider has come back with more to save.
    if (rest && isUnderWay) return setForm(rest);
    discard();
    if (rest) keep(rest);
    options.onSaved(saved);
  });

  function save(task: () => Promise<Saved>, tried: Partial<Form> = {}): Promise<void> {
    // The server may take it without our hearing of it. Who saves again then, also after a restart, saves the same form.
    wasSent.current = true;
    change(tried);
    keep({ ...form, ...tried });
    return send(task);
  }

  function close() {
    // While it is sent it stays: the server may refuse it.
    if (!isBeingSent(key)) discard();
    navigation.goBack();
  }

  return { form, change, isUnderWay, save, close, discard };
}

/** Those that were picked for a form and are not uploaded yet. Not every form takes some. */
const filesOf = (form: { readonly localMedia?: readonly LocalMedia[] } = {}) => form.localMedia ?? [];
