import type { Store } from '@reduxjs/toolkit';
import { forCurrentRider } from '@/api/asker';
import type { GalleryItem, LocalMedia, Profile } from '@/model/records';
import { filterSuccessfulRemote } from '@/shared/media/galleryItems';
import type { Shown } from '@/store/heldValues';
import { actionCreators } from '@/store/myProfile/profileSlice';
import type { RootState } from '@/store/state';

interface Keyed {
  readonly key: string;
}

/** Whether two keys name the same picture: the server's ends in the one that the phone gave its file. */
export const isSamePhoto = (a: Keyed, b: Keyed): boolean => a.key.endsWith(b.key) || b.key.endsWith(a.key);

/**
 * Whether a picture is among the signed-in rider's own, for `choose`: it comes and goes at once, and a file of this phone
 * is seen for as long as the server has nothing to show in its place.
 */
export function ownPhoto(store: Store<RootState>, photo: LocalMedia | GalleryItem): Shown<boolean> {
  const isIt = (other: Keyed) => isSamePhoto(photo, other);
  const before = store.getState().myProfile;
  const show = (changes: Partial<Profile>) => actionCreators.updateMyProfile(changes);
  return {
    subject: `photo:${photo.key.split('/').at(-1)}`,
    read: ({ myProfile: { localMedia, mediaGallery } }) =>
      (localMedia ?? []).some(isIt) ||
      (mediaGallery?.media ?? []).some((item) => isIt(item) && filterSuccessfulRemote(item)),
    show(isThere) {
      const { localMedia, mediaGallery, avatarUrl, deviceUri } = store.getState().myProfile;
      const files = (localMedia ?? []).filter((file) => !isIt(file));
      const items = (mediaGallery?.media ?? []).filter((item) => !isIt(item));
      if (!isThere) {
        const isAvatar = before.mediaGallery?.media.some((item) => isIt(item) && item.url === avatarUrl);
        return show({
          localMedia: files,
          mediaGallery: { ...mediaGallery, media: items },
          avatarUrl: isAvatar ? undefined : avatarUrl,
          deviceUri: 'path' in photo && photo.path === deviceUri ? null : deviceUri,
        });
      }
      return isFile(photo)
        ? show({ localMedia: [...files, photo], deviceUri: photo.path })
        : show({ mediaGallery: { ...mediaGallery, media: [...items, photo] }, avatarUrl: before.avatarUrl });
    },
  };
}

const isFile = (photo: LocalMedia | GalleryItem): photo is LocalMedia => !('url' in photo);

let lastChange: Promise<unknown> = Promise.resolve();

/** For what changes the rider's gallery, which is saved as a whole: it begins once the change before has ended. */
export function changeOwnGallery<Result>(change: () => Promise<Result>): Promise<Result> {
  const result = forCurrentRider(Promise.allSettled([lastChange])).then(change);
  lastChange = result;
  return result;
}
