import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { LocalMedia } from '@/model/records';
import { useAutosave } from '@/shared/hooks/useAutosave';
import { isBeingSent, useSendOnce } from '@/shared/hooks/useSendOnce';
import { findPickedFiles } from '@/shared/media/findPickedFiles';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';
import { actionCreators, type Draft, draftKey } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/state';

interface Options<Form, Saved> {
  /** Identifies the form among the rider's drafts. */
  name: string;
  /**
   * For a form that creates something: it opens empty while the last one is still being sent. A form that edits
   * something shows what is being sent then.
   */
  isNew?: boolean;
  initial: Form;
  /** Restores the form from a draft. Returns nothing if the draft is outdated. */
  resume: (draft: Draft<Form>) => Form | undefined;
  /**
   * Called on the screen that has saved the form, and on a new one that the rider has opened while it was being saved.
   */
  onSaved: (saved: Saved) => void;
}

/** What the request of a form resolves with: every screen with the same form gets it. */
export interface SentForm<Form, Saved = void> {
  readonly sent: Form;
  readonly saved: Saved;
}

interface FormDraft<Form, Saved> {
  readonly form: Form;
  readonly change: (changes: Partial<Form> | ((old: Form) => Partial<Form>)) => void;
  /** Whether an earlier screen is still saving the form: the rider has left it and come back. */
  readonly isStillSaving: boolean;
  /** Saves the form with `task`, and deletes the draft when that succeeds. `changes` are applied to the form before. */
  readonly save: (task: () => Promise<Saved>, changes?: Partial<Form>) => Promise<void>;
  /** Leaves the screen and deletes the draft. */
  readonly close: () => void;
  /** Deletes the draft without leaving the screen. */
  readonly discard: () => void;
}

/** The state of a form, kept on the device as a draft: the rider can continue after Back, a reload or a restart. */
export function useFormDraft<Form extends object, Saved = void>(
  options: Options<Form, Saved>,
): FormDraft<Form, Saved> {
  const store = useAppStore();
  const navigation = useNavigation();
  const rider = useMyProfileId();
  const [key] = useState(() =>
    findKey(draftKey(rider, options.name), options.isNew, store.getState().drafts),
  );
  const [initial] = useState(options.initial);
  const [draft] = useState(() => store.getState().drafts[key] as Draft<Form> | undefined);
  /** The draft that an earlier screen is still sending. */
  const [sentEarlier] = useState(() => (isBeingSent(key) ? draft : undefined));
  const [resumed] = useState(() => draft && options.resume(draft));
  const [form, setForm] = useState({
    ...initial,
    ...resumed,
    // The files of the draft are added below, if they still exist.
    ...('localMedia' in initial && { localMedia: initial.localMedia }),
  });
  /** What the server may have got: it has not confirmed it yet. */
  const sent = useRef(sentEarlier?.form);
  /** What the server has, as far as it is known. */
  const basis = useRef(sentEarlier?.basis ?? initial);
  /** Whether the draft is to be kept up to date. What is being sent stays, unless the rider changes it. */
  const isAutosaving = useRef(!sentEarlier);
  const change: FormDraft<Form, Saved>['change'] = (changes) => {
    isAutosaving.current = true;
    setForm((old) => ({ ...old, ...(typeof changes === 'function' ? changes(old) : changes) }));
  };

  function saveDraft(form: Form) {
    store.dispatch(actionCreators.saveDraft(key, { basis: basis.current, form }));
  }

  function discard() {
    isAutosaving.current = false;
    store.dispatch(actionCreators.deleteDraft(key));
  }

  /** Deletes the draft, unless the rider has typed on since, maybe after opening the form again. */
  function discardSent(saved: Form) {
    sent.current = undefined;
    basis.current = saved;
    const draft = store.getState().drafts[key] as Draft<Form> | undefined;
    if (checkObjectsAreEqual(draft?.form, saved)) store.dispatch(actionCreators.deleteDraft(key));
    else if (draft) saveDraft(draft.form);
  }

  const [send, isStillSaving] = useSendOnce<SentForm<Form, Saved>>(key, ({ sent, saved }) => {
    discardSent(sent);
    options.onSaved(saved);
  });

  useEffect(() => {
    openForms.add(key);
    return () => void openForms.delete(key);
  }, [key]);

  useAutosave(form, () => {
    if (!isAutosaving.current) return;
    if (!sent.current && checkObjectsAreEqual(form, basis.current))
      store.dispatch(actionCreators.deleteDraft(key));
    else saveDraft(form);
  });

  useEffect(() => {
    const draftedFiles = filesOf(resumed).filter(
      ({ key }) => !filesOf(initial).some((file) => file.key === key),
    );
    if (draftedFiles.length === 0) return;
    return cancellableRequest(findPickedFiles(draftedFiles), (files) =>
      setForm((old) => ({ ...old, localMedia: [...files, ...filesOf(old)] })),
    );
  }, [resumed, initial]);

  function save(task: () => Promise<Saved>, changes: Partial<Form> = {}): Promise<void> {
    change(changes);
    isAutosaving.current = false;
    const next = { ...form, ...changes };
    // The request may succeed although the response is lost. Keeping the draft makes the next attempt, even after a
    // restart, send the same form.
    sent.current = next;
    saveDraft(next);
    return send(async () => ({ saved: await task(), sent: next }));
  }

  function close() {
    isAutosaving.current = false;
    // The server may refuse what is being sent: then it is here again.
    if (sent.current && isBeingSent(key)) saveDraft(sent.current);
    else discard();
    navigation.goBack();
  }

  return { form, change, isStillSaving, save, close, discard };
}

/** The forms on all screens: a link may have opened others above them. */
const openForms = new Set<string>();

/** Whether a screen has the form with this draft. */
export const isFormOpen = (key: string): boolean => openForms.has(key);

/** More new forms of one kind are hardly ever open or being sent at a time. */
const newFormNames = ['', '/2', '/3', '/4'];

/** A new form continues a draft, or else starts one, but leaves alone those of other screens and what is being sent. */
function findKey(name: string, isNew = false, drafts: RootState['drafts']): string {
  if (!isNew) return name;
  const free = newFormNames
    .map((suffix) => name + suffix)
    .filter((key) => !isFormOpen(key) && !isBeingSent(key));
  return free.find((key) => drafts[key]) ?? free[0] ?? name;
}

/** The picked files of a form that are not uploaded yet. Not every form has files. */
const filesOf = (form: { readonly localMedia?: readonly LocalMedia[] } = {}) => form.localMedia ?? [];
