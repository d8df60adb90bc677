import { type ActivityChanges, deleteActivity, updateActivity } from '@/api/activities';
import { retryUntilResponse } from '@/api/retries';
import { forCurrentRider } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { ActivityUserContent, FinishedRide, LocalMedia, Post } from '@/model/records';
import { networkState } from '@/platform/networkState';
import { whenConnected } from '@/platform/whenConnected';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadAfterSave } from '@/shared/media/useUploadAfterSave';
import { useUploadProgress } from '@/shared/media/useUploadProgress';
import type { SavedRide } from '@/shared/navigation/routeParams';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { useUpdatePost } from '@/store/domain/posts';
import { recorder } from '../recording/recorder';
import { isSaved, type RideForm, toGallery } from './rideForm';
import { assertPlanned, isPlanned, planUpload, whenPlanDeleted } from './uploadPlan';
import { uploadRide } from './uploadRide';

/**
 * Returns a function that saves a ride with the rider's description. Rejects unless the server has the whole ride, and
 * with `Superseded` if the rider discards or continues it meanwhile.
 */
export function useRideSave(
  ride: FinishedRide | SavedRide,
  onUploadingPhotos?: (isUploading: boolean) => void,
) {
  const updatePost = useUpdatePost();
  const showUpload = useUploadProgress();
  const uploadGallery = useGalleryUpload();
  const uploadAfterSave = useUploadAfterSave();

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
      assertPlanned(plan.activityId);
    }
    const { activity, post } = await uploadRide(finished, plan, userContent);
    if (post) updatePost({ ...post, localMedia }, post.id);
    if (isPlanned(activity.id)) {
      // A ride that was saved once before may have photos already.
      await sendPhotos(localMedia, { ...activity, mediaGallery: post?.mediaGallery }, post?.id);
    }
    // The rider may have discarded or continued the ride during the last request.
    if (post && !isPlanned(activity.id)) await withdraw(post.id, activity.id);
    assertPlanned(activity.id);
    // Another tab of the browser may have taken over the ride.
    const isSavedRide = recorder.getRide().timings.at(-1)?.start === finished.timings.at(-1)?.start;
    if (isSavedRide) await recorder.clear();
  }

  async function change(saved: SavedRide, form: RideForm, userContent: ActivityUserContent) {
    const { id, mediaGallery, localMedia, ...data } = saved;
    const changes = { id: data.activityId, userContent, ...toGallery(saved, form) };
    await updateActivity(changes);
    // The post's id is not the ride's, and the rider's description is part of the post's data.
    const post = { id, data: { ...data, userContent }, ...toGallery(saved, form) };
    keepSaved<Post>(id, { data, mediaGallery }, post);
    updatePost({ ...post, localMedia: form.localMedia }, id);
    await sendPhotos(form.localMedia, changes, id);
  }

  async function withdraw(id: string, activityId: string): Promise<void> {
    updatePost({ id, isDeleted: true }, id);
    // Other riders would see it until then.
    await deleteActivity({ id, activityId }, retryUntilResponse);
  }

  /** The ride is saved already: photos that fail wait in its form for a retry. */
  async function sendPhotos(
    photos: readonly LocalMedia[],
    activity: ActivityChanges,
    postId: string | undefined,
  ): Promise<void> {
    if (photos.length === 0) return;
    const owner = { id: activity.id, type: DomainObjects.Activity, data: activity };
    onUploadingPhotos?.(true);
    await uploadAfterSave({
      files: photos,
      async upload() {
        const mediaGallery = await uploadGallery(photos, owner, async (prepared) => {
          await updateActivity({ ...activity, mediaGallery: prepared.mediaGallery }, retryUntilResponse);
          Analytics.logEvent(Prefixes.ACTIVITY)
            .gallery_uploaded()
            .sendWithParameters({ activityId: activity.id, itemCount: photos.length });
        });
        if (postId) keepSaved<Post>(postId, activity, { mediaGallery });
        return mediaGallery;
      },
    }).finally(() => onUploadingPhotos?.(false));
  }

  return (form: RideForm, userContent: ActivityUserContent): Promise<void> =>
    isSaved(ride) ? change(ride, form, userContent) : saveNew(ride, form, userContent);
}
