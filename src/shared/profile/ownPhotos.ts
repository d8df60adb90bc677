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
 * Whether a picture is in the signed-in rider's gallery, for optimistic updates: adding and removing show at once. A
 * local file is shown until the server has processed its copy.
 */
export function ownPhoto(photo: LocalMedia | GalleryItem): OptimisticField<boolean> {
  const isIt = (other: Keyed) => isSamePhoto(photo, other);
  const show = (changes: Partial<Profile>) => actionCreators.updateMyProfile(changes);
  /** What has to be restored with the picture: its local file and its uploaded copy. */
  let away: Traces = isFile(photo) ? { files: [photo], items: [], deviceUri: photo.path } : noTraces;
  return {
    subject: `photo:${fileNameOf(photo)}`,
    read: ({ myProfile: { localMedia, mediaGallery } }) =>
      (localMedia ?? []).some(isIt) ||
      (mediaGallery?.media ?? []).some((item) => isIt(item) && filterSuccessfulRemote(item)),
    show(isThere, { myProfile: { localMedia, mediaGallery, avatarUrl, deviceUri } }) {
      const [files, otherFiles] = split(localMedia ?? [], isIt);
      const [items, otherItems] = split(mediaGallery?.media ?? [], isIt);
      if (!isThere) {
        const isAvatar = items.some(({ url }) => url && url === avatarUrl);
        const isOnDevice = files.some(({ path }) => path === deviceUri);
        away = {
          // An older response may have restored only one of the two.
          files: files.length > 0 ? files : away.files,
          items: items.length > 0 ? items : away.items,
          ...(isAvatar && { avatarUrl }),
          ...(isOnDevice && { deviceUri }),
        };
        return show({
          localMedia: otherFiles,
          mediaGallery: { ...mediaGallery, media: otherItems },
          avatarUrl: isAvatar ? undefined : avatarUrl,
          deviceUri: isOnDevice ? null : deviceUri,
        });
      }
      const media = [...otherItems, ...away.items];
      return show({
        localMedia: [...otherFiles, ...away.files],
        ...(items.length === 0 && away.items.length > 0 && { mediaGallery: { ...mediaGallery, media } }),
        avatarUrl: away.avatarUrl ?? avatarUrl,
        deviceUri: away.deviceUri ?? deviceUri,
      });
    },
  };
}

interface Traces extends Partial<Pick<Profile, 'avatarUrl' | 'deviceUri'>> {
  readonly files: readonly LocalMedia[];
  readonly items: readonly GalleryItem[];
}

const noTraces: Traces = { files: [], items: [] };

const split = <Item>(all: readonly Item[], isIt: (item: Item) => boolean) =>
  [all.filter(isIt), all.filter((item) => !isIt(item))] as const;

const isFile = (photo: LocalMedia | GalleryItem): photo is LocalMedia => !('url' in photo);

let lastChange: Promise<unknown> = Promise.resolve();

/** Runs changes of the rider's gallery one after the other, because the gallery is saved as a whole. */
export function changeOwnGallery<Result>(change: () => Promise<Result>): Promise<Result> {
  const result = forCurrentRider(Promise.allSettled([lastChange])).then(change);
  lastChange = result;
  return result;
}
