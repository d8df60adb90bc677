import { type ActivityChanges, updateActivity } from '@/api/activities';
import { retryUntilResponse } from '@/api/retries';
import { forCurrentRider } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { Superseded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { ActivityUserContent, FinishedRide, LocalMedia } from '@/model/records';
import { networkState } from '@/platform/networkState';
import { whenConnected } from '@/platform/whenConnected';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadAfterSave } from '@/shared/media/useUploadAfterSave';
import { useUploadProgress } from '@/shared/media/useUploadProgress';
import type { SavedRide } from '@/shared/navigation/routeParams';
import { useUpdatePost } from '@/store/domain/posts';
import { useMapUri } from '../mapImage';
import { recorder } from '../recording/recorder';
import { isSaved, type RideForm, toGallery } from './rideForm';
import { isPlanned, planUpload, whenPlanDeleted } from './uploadPlan';
import { uploadRide } from './uploadRide';

/**
 * Returns a function that saves a ride with the rider's description. Resolves with whether the ride is over, since its
 * rider may have continued it. Rejects unless the server has the whole ride.
 */
export function useRideSave(ride: FinishedRide | SavedRide) {
  const updatePost = useUpdatePost();
  const showUpload = useUploadProgress();
  const uploadGallery = useGalleryUpload();
  const uploadAfterSave = useUploadAfterSave();
  const map = useMapUri(ride.snapshot, { width: 100, height: 100 }) ?? undefined;

  async function saveNew(finished: FinishedRide, { localMedia }: RideForm, userContent: ActivityUserContent) {
    const plan = await planUpload(finished);
    // The rider can leave the screen: the upload continues when there is a connection.
    if (!(await networkState.fetch())) {
      const text = I18n.t('client.activities.tracking.compose.waitingForConnection');
      await showUpload(
        undefined,
        () => forCurrentRider(Promise.race([whenConnected(), whenPlanDeleted()])),
        text,
      );
      if (!isPlanned(plan.activityId)) throw new Superseded('The ride was discarded');
    }
    const { activity, post } = await showUpload(
      map,
      (onProgress) => uploadRide(finished, plan, userContent, onProgress),
      I18n.t('client.components.headerSaveButton.saving'),
    );
    if (post) updatePost({ ...post, localMedia }, post.id);
    // A ride that was saved once before may have photos already.
    await sendPhotos(localMedia, { ...activity, mediaGallery: post?.mediaGallery });
    // The rider may have closed the form and continued the ride.
    const { timings } = recorder.getRide();
    const isUnchanged = timings.at(-1)?.start === finished.timings.at(-1)?.start;
    if (isUnchanged) await recorder.clear();
    const isAnotherRide = timings[0]?.start !== finished.timings[0]?.start;
    return isUnchanged || isAnotherRide;
  }

  async function change(saved: SavedRide, form: RideForm, userContent: ActivityUserContent) {
    const { id, mediaGallery, localMedia, ...data } = saved;
    const changes = { id: data.activityId, userContent, ...toGallery(saved, form) };
    await updateActivity(changes);
    // The post's id is not the ride's, and the rider's description is part of the post's data.
    const post = { id, data: { ...data, userContent }, localMedia: form.localMedia };
    updatePost({ ...post, ...toGallery(saved, form) }, id);
    await sendPhotos(form.localMedia, changes);
    return true;
  }

  /** The ride is saved already: photos that fail wait in its form for a retry. */
  async function sendPhotos(photos: readonly LocalMedia[], activity: ActivityChanges): Promise<void> {
    if (photos.length === 0) return;
    const owner = { id: activity.id, type: DomainObjects.Activity, data: activity };
    await uploadAfterSave({
      files: photos,
      upload: () =>
        uploadGallery(photos, owner, async ({ mediaGallery }) => {
          await updateActivity({ ...activity, mediaGallery }, retryUntilResponse);
          Analytics.logEvent(Prefixes.ACTIVITY)
            .gallery_uploaded()
            .sendWithParameters({ activityId: activity.id, itemCount: photos.length });
        }),
    });
  }

  return (form: RideForm, userContent: ActivityUserContent): Promise<boolean> =>
    isSaved(ride) ? change(ride, form, userContent) : saveNew(ride, form, userContent);
}
