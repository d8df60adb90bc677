/*
 * Checks once after mounting whether the recorder's ride has an upload left unfinished, and if so
 * sends it without showing a form. findInterruptedRide decides, and Save is mounted only when
 * there is a ride, so its hooks can rely on one. The key from keyOf ties together the stored
 * draft, a send in progress and an open form.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { getSessionRiderId } from '@/api/sessionConnection';
import { I18n } from '@/localization';
import type { FinishedRide } from '@/model/records';
import { isFormOpen, type SentForm } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { isBeingSent, useSendOnce } from '@/shared/hooks/useSendOnce';
import { findPickedFiles } from '@/shared/media/findPickedFiles';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { type Draft, draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { buildFinishedRide } from '../recording/finishedRide';
import { recorder } from '../recording/recorder';
import { getDraftName } from '../recording/ride';
import { createForm, type RideForm, toUserContent } from './rideForm';
import { isUploadInterrupted } from './uploadPlan';
import { useRideSave } from './useRideSave';

/**
 * Resumes saving a ride when that was interrupted by the end of the application or a logout. Renders nothing.
 */
export function ResumeRideUpload() {
  const [interrupted, setInterrupted] = useState<FinishedRide>();
  useEffect(() => cancellableRequest(findInterruptedRide(), setInterrupted), []);
  return interrupted ? <Save ride={interrupted} /> : null;
}

async function findInterruptedRide(): Promise<FinishedRide | undefined> {
  const ride = recorder.getRide();
  // Checked first, so that the stored plan isn't read while this ride is being sent.
  // isUploadInterrupted then turns down a ride without timings, and one that the server has failed
  // to save.
  const isStillSaving = isBeingSent(keyOf(ride));
  return !isStillSaving && (await isUploadInterrupted(ride)) ? buildFinishedRide(ride) : undefined;
}

const keyOf = (ride: Pick<FinishedRide, 'timings'>) => draftKey(getSessionRiderId(), getDraftName(ride));

function Save({ ride }: { ride: FinishedRide }) {
  const store = useAppStore();
  const saveRide = useRideSave(ride);
  const key = keyOf(ride);
  const [saveOnce] = useSendOnce<SentForm<RideForm>>(key, () => void store.dispatch(drafts.deleteDraft(key)));
  const [save] = useAsyncTask(async () => {
    const draft = store.getState().drafts[key] as Draft<RideForm> | undefined;
    const form = draft?.form ?? createForm(ride);
    const localMedia = await findPickedFiles(form.localMedia);
    // The rider may have opened the form meanwhile: then they save it.
    if (isBeingSent(key) || isFormOpen(key)) return;
    // The form is recorded as sent just as the draft held it, while the upload gets the photos
    // that findPickedFiles returned.
    await saveOnce(async () => ({
      sent: form,
      saved: await saveRide({ ...form, localMedia }, toUserContent(form)),
    }));
  }, I18n.t('client.errors.general'));

  // Lets the effect run once per mount and still call the save of the latest render.
  const start = useEffectEvent(() => void save());
  useEffect(() => start(), []);
  return null;
}
