import type { MediaGallery } from '@/model/records';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/notificationBar/notificationBarSlice';
import {
  type GalleryOwner,
  handleImageGalleryUpload,
  type OnPrepared,
  type PickedFile,
} from './uploadGallery';

/** How long a finished upload stays to be seen. */
const DONE_MS = 2_000;

/** Gives what adds pictures to a gallery, with its progress in the notification bar. */
export function useImageGalleryUpload() {
  const dispatch = useAppDispatch();
  return async (
    pictures: readonly PickedFile[],
    owner: GalleryOwner,
    onPrepared?: OnPrepared,
  ): Promise<MediaGallery> => {
    dispatch(actionCreators.setImgUploading(pictures[0]?.path));
    try {
      return await handleImageGalleryUpload(pictures, owner, onPrepared, (percentage, index) =>
        dispatch(actionCreators.setProgressPercentage(percentage, pictures[index]?.path)),
      );
    } finally {
      setTimeout(() => dispatch(actionCreators.clearImgUploading()), DONE_MS);
    }
  };
}
