/*
 * Copies a bundled clip and its still image into the file store and returns the post fields that
 * refer to them by key.
 */
import { join } from 'node:path';
import { SupportedVideoOutputFormats, UploadStatus, UploadTypes } from '../../src/model/entities';
import type { Post } from '../../src/model/records';
import type { Files } from '../core/files';

/** A twelve-second video of the road, in the format of posts without a gallery. */
export function filmedRide(files: Files): Pick<Post, 'media' | 'videos'> {
  // The key doubles as the path relative to this directory: `ride.mp4` becomes `films/ride.mp4` in
  // both places.
  const store = (name: string) => {
    const key = `films/${name}`;
    files.copy(key, join(__dirname, key));
    return key;
  };
  // Stored once; each output format below points at this same key.
  const key = store('ride.mp4');
  return {
    media: {
      type: UploadTypes.video,
      uploadStatus: UploadStatus.succeeded,
      thumbnailKeys: [store('ride.jpg')],
      meta: {
        originalWidth: 640,
        originalHeight: 360,
        videoAttributes: { rotation: 0, autoRotationOff: true },
      },
    },
    videos: Object.values(SupportedVideoOutputFormats).map((format) => ({ key, format })),
  };
}
