import { PostType, UploadTypes } from '@/model/entities';

export const isClubPost = (type: PostType): boolean =>
  type === PostType.ClubPost || type === PostType.ClubRide;

/** Accepts the MIME type of a file or a stream, or an upload type. */
export const isVideo = (mime: string | undefined): boolean =>
  mime === UploadTypes.video || /video\/|\/vnd\.apple\.mpegurl|application\/dash\+xml/.test(mime ?? '');
