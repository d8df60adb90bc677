import { PostType, UploadTypes } from '@/model/entities';

export const isClubPost = (type: PostType): boolean =>
  type === PostType.ClubPost || type === PostType.ClubRide;

/** Takes a file's media type, that of a stream, or the kind of an upload. */
export const isVideo = (mime: string | undefined): boolean =>
  mime === UploadTypes.video || /video\/|\/vnd\.apple\.mpegurl|application\/dash\+xml/.test(mime ?? '');

export const isNonEmptyArray = (value: unknown): value is readonly unknown[] =>
  Array.isArray(value) && value.length > 0;
