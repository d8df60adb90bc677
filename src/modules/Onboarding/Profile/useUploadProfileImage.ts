import { saveProfile } from '@/api/profiles';
import { DomainObjects, UploadStatus, UploadTypes } from '@/model/entities';
import type { Profile } from '@/model/records';
import type { PickedFile } from '@/shared/media/localMedia';
import { useImageGalleryUpload } from '@/shared/media/useImageGalleryUpload';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/**
 * Gives what adds pictures to the rider's own, the newest as the one that others see. It shows at once on this phone,
 * and no longer when it turns out that it cannot be sent. Rejects when the server does not take it at all.
 */
export function useUploadProfileImage(): (pictures: readonly PickedFile[]) => Promise<void> {
  const profile = useMyProfile();
  const upload = useImageGalleryUpload();
  const dispatch = useAppDispatch();
  const keepHere = (changes: Partial<Profile>) => dispatch(actionCreators.updateMyProfile(changes));

  return async (pictures) => {
    if (pictures.length === 0) return;
    const owner = { id: profile._id, type: DomainObjects.Profile, data: profile };
    try {
      const { media } = await upload(pictures, owner, async ({ mediaGallery, localPaths: [first] }) => {
        const last = mediaGallery.media.length - 1;
        const items = mediaGallery.media.map((item, index) => ({ ...item, featured: index === last }));
        const changes = { mediaGallery: { ...mediaGallery, media: items } };
        await saveProfile(changes);
        keepHere(changes);
        if (!first) return;
        const localMedia = { ...first, sort: 0, type: UploadTypes.image };
        keepHere({ deviceUri: first.path, localMedia: [localMedia, ...(profile.localMedia ?? [])] });
      });
      const isFailed = media
        .slice(-pictures.length)
        .some(({ uploadStatus }) => uploadStatus === UploadStatus.failed);
      if (isFailed) keepHere({ deviceUri: null });
    } catch (error) {
      keepHere({ deviceUri: null });
      throw error;
    }
  };
}
