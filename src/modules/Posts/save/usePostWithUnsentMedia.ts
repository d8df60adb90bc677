import { UploadStatus } from '@/model/entities';
import type { Post } from '@/model/records';
import { useAppSelector } from '@/store/hooks';

/** Adds the files that were not sent to a post. After a restart, only this device knows of them. */
export function usePostWithUnsentMedia(post: Post): { readonly post: Post; readonly isUnsent: boolean } {
  const { id, ownerId, media, localMedia } = post;
  const unsent = useAppSelector(({ posts }) =>
    posts.located.includes(id) && !posts.uploading.includes(id) ? posts.unsentMedia[id] : undefined,
  );
  const first = useAppSelector(({ posts, myProfile }) =>
    media?.uploadStatus === UploadStatus.failed && ownerId === myProfile._id
      ? posts.localMediaReferences?.[id]
      : undefined,
  );
  const files = unsent ?? (first && [first]);
  if (!files) return { post, isUnsent: false };
  return {
    isUnsent: unsent !== undefined,
    post: {
      ...post,
      localMedia: localMedia?.length ? localMedia : files,
      // The server still reports the upload as pending.
      ...(media && unsent && { media: { ...media, uploadStatus: UploadStatus.failed } }),
    },
  };
}
