import { forCurrentRider } from '@/api/sessionConnection';
import type { GalleryItem, LocalMedia, Profile } from '@/model/records';
import { fileNameOf, filterSuccessfulRemote, isCopyOf } from '@/shared/media/galleryItems';
import { actionCreators } from '@/store/myProfile/profileSlice';
import type { OptimisticField } from '@/store/optimisticUpdate';

interface Keyed {
  readonly key: string;
}

/** Whether two records are of the same picture: one may be a local file, and the other its copy on the server. */
export const isSamePhoto = (a: Keyed, b: Keyed): boolean => isCopyOf(a, b) || isCopyOf(b, a);

/**
 * Whether a picture is in the signed-in rider's gallery, as a field for optimistic updates: the picture appears or
 * disappears at once. A local file is shown until the server has processed its copy.
 */
export function ownPhoto(photo: LocalMedia | GalleryItem): OptimisticField<boolean> {
  const isSame = (other: Keyed) => isSamePhoto(photo, other);
  const updateProfile = (changes: Partial<Profile>) => actionCreators.updateMyProfile(changes);
  /** The records to restore if the removal is undone: the local file and its uploaded copy. */
  let removed: PhotoRecords = isFile(photo)
    ? { files: [photo], items: [], deviceUri: photo.path }
    : noRecords;
  return {
    subject: `photo:${fileNameOf(photo)}`,
    read: ({ myProfile: { localMedia, mediaGallery } }) =>
      (localMedia ?? []).some(isSame) ||
      (mediaGallery?.media ?? []).some((item) => isSame(item) && filterSuccessfulRemote(item)),
    show(isInGallery, { myProfile: { localMedia, mediaGallery, avatarUrl, deviceUri } }) {
      const [files, otherFiles] = partition(localMedia ?? [], isSame);
      const [items, otherItems] = partition(mediaGallery?.media ?? [], isSame);
      if (!isInGallery) {
        const isAvatar = items.some(({ url }) => url && url === avatarUrl);
        const isOnDevice = files.some(({ path }) => path === deviceUri);
        removed = {
          // An older response may have restored only one of the two.
          files: files.length > 0 ? files : removed.files,
          items: items.length > 0 ? items : removed.items,
          ...(isAvatar && { avatarUrl }),
          ...(isOnDevice && { deviceUri }),
        };
        return updateProfile({
          localMedia: otherFiles,
          mediaGallery: { ...mediaGallery, media: otherItems },
          avatarUrl: isAvatar ? undefined : avatarUrl,
          deviceUri: isOnDevice ? null : deviceUri,
        });
      }
      const media = [...otherItems, ...removed.items];
      return updateProfile({
        localMedia: [...otherFiles, ...removed.files],
        ...(items.length === 0 && removed.items.length > 0 && { mediaGallery: { ...mediaGallery, media } }),
        avatarUrl: removed.avatarUrl ?? avatarUrl,
        deviceUri: removed.deviceUri ?? deviceUri,
      });
    },
  };
}

interface PhotoRecords extends Partial<Pick<Profile, 'avatarUrl' | 'deviceUri'>> {
  readonly files: readonly LocalMedia[];
  readonly items: readonly GalleryItem[];
}

const noRecords: PhotoRecords = { files: [], items: [] };

const partition = <Item>(items: readonly Item[], matches: (item: Item) => boolean) =>
  [items.filter(matches), items.filter((item) => !matches(item))] as const;

const isFile = (photo: LocalMedia | GalleryItem): photo is LocalMedia => !('url' in photo);

let lastChange: Promise<unknown> = Promise.resolve();

/** Runs changes of the rider's gallery one after the other, because the gallery is saved as a whole. */
export function changeOwnGallery<Result>(change: () => Promise<Result>): Promise<Result> {
  const result = forCurrentRider(Promise.allSettled([lastChange])).then(change);
  lastChange = result;
  return result;
}
