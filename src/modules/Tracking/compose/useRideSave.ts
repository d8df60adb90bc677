import { type ActivityChanges, updateActivity } from '@/api/activities';
import { retryUntilAnswered } from '@/api/retryUntilAnswered';
import { forCurrentRider } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { SessionEnded, Superseded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { DomainObjects, UploadStatus } from '@/model/entities';
import type { ActivityUserContent, FinishedRide, LocalMedia } from '@/model/records';
import { networkState } from '@/platform/networkState';
import { whenConnected } from '@/platform/whenConnected';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadProgress } from '@/shared/media/useUploadProgress';
import type { SavedRide } from '@/shared/navigation/routeParams';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useUpdatePost } from '@/store/domain/posts';
import { useMapUri } from '../mapImage';
import { recorder } from '../recording/recorder';
import { isSaved, type RideForm, toGallery } from './rideForm';
import { isPlanned, planUpload, whenForgotten } from './uploadPlan';
import { uploadRide } from './uploadRide';

/**
 * Gives what saves a ride with what the rider says of it, and resolves with whether the ride is over: its rider may be
 * riding on. It rejects unless the server has the whole ride.
 */
export function useRideSave(ride: FinishedRide | SavedRide) {
  const updatePost = useUpdatePost();
  const showUpload = useUploadProgress();
  const uploadPhotos = useGalleryUpload();
  const notificationBar = useNotificationBar();
  const map = useMapUri(ride.snapshot, { width: 100, height: 100 }) ?? undefined;

  async function saveNew(finished: FinishedRide, { localMedia }: RideForm, userContent: ActivityUserContent) {
    const plan = await planUpload(finished);
    // The rider can leave meanwhile, and knows that it goes on.
    if (!(await networkState.fetch())) {
      const text = I18n.t('client.activities.tracking.compose.waitingForConnection');
      await showUpload(
        undefined,
        () => forCurrentRider(Promise.race([whenConnected(), whenForgotten()])),
        text,
      );
      if (!isPlanned(plan.activityId)) throw new Superseded('The ride was thrown away');
    }
    const { activity, post } = await showUpload(
      map,
      (report) => uploadRide(finished, plan, userContent, report),
      I18n.t('client.components.headerSaveButton.saving'),
    );
    if (post) updatePost({ ...post, localMedia }, post.id);
    // A ride that was saved before has photos already.
    await sendPhotos(localMedia, { ...activity, mediaGallery: post?.mediaGallery });
    // Whoever has closed the form meanwhile may be riding on.
    const { timings } = recorder.getRide();
    const isAsItWas = timings.at(-1)?.start === finished.timings.at(-1)?.start;
    if (isAsItWas) await recorder.clear();
    return isAsItWas || timings[0]?.start !== finished.timings[0]?.start;
  }

  async function change(saved: SavedRide, form: RideForm, userContent: ActivityUserContent) {
    const { id, mediaGallery, localMedia, ...data } = saved;
    const changes = { id: data.activityId, userContent, ...toGallery(saved, form) };
    await updateActivity(changes);
    // The post has an id of its own, and the rider's words are part of its data.
    const post = { id, data: { ...data, userContent }, localMedia: form.localMedia };
    updatePost({ ...post, ...toGallery(saved, form) }, id);
    await sendPhotos(form.localMedia, changes);
    return true;
  }

  /** The ride is saved by then, so their failure is only told. They wait in the form for another try. */
  async function sendPhotos(photos: readonly LocalMedia[], activity: ActivityChanges): Promise<void> {
    if (photos.length === 0) return;
    const owner = { id: activity.id, type: DomainObjects.Activity, data: activity };
    try {
      const { media } = await uploadPhotos(photos, owner, async ({ mediaGallery }) => {
        await updateActivity({ ...activity, mediaGallery }, retryUntilAnswered);
        Analytics.logEvent(Prefixes.ACTIVITY)
          .gallery_uploaded()
          .sendWithParameters({ activityId: activity.id, itemCount: photos.length });
      });
      if (media.every(({ uploadStatus }) => uploadStatus !== UploadStatus.failed)) return;
    } catch (error) {
      // It is logged already.
      if (error instanceof SessionEnded) throw error;
    }
    notificationBar.error(I18n.t('client.clubs.addEditClubScreen.imageUploadError'));
  }

  return (form: RideForm, userContent: ActivityUserContent): Promise<boolean> =>
    isSaved(ride) ? change(ride, form, userContent) : saveNew(ride, form, userContent);
}
