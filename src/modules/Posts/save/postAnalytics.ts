import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { extractHashtagsWithIndices } from '@/shared/richText/entities';
import type { PostSaveInput } from './postSaveInput';

export function formatPostAnalytics(input: PostSaveInput) {
  const { ownerId, data, location, media, localMedia = [], authorName, locationId } = input;
  const text = 'text' in data ? data.text : undefined;
  const hashtags = extractHashtagsWithIndices(text ?? '');
  return {
    postId: input.id ?? '',
    userId: ownerId,
    ownerId,
    hasMedia: Boolean(media?.type),
    hasMentions: mentionsOf(input).length > 0,
    hasLocation: Boolean(location?.googlePlaceId),
    hasHashtags: hashtags.length > 0,
    numberHashtags: hashtags.length,
    text,
    authorName,
    type: data.type,
    hasGallery: localMedia.length > 1,
    numberSlides: localMedia.length,
    ...(locationId && locationId !== ownerId && { locationId }),
    ...(media?.type && { mediaType: media.type }),
  };
}

const mentionsOf = ({ data }: PostSaveInput) => ('mentions' in data && data.mentions) || [];

/** Reports a new post, and the rider's level by their number of posts. */
export async function logCreatePostAnalytics(input: PostSaveInput): Promise<void> {
  const { ownerId, data } = input;
  Analytics.logEvent(Prefixes.POST).save().sendWithParameters(formatPostAnalytics(input));
  const mentions = mentionsOf(input).length;
  if (mentions > 0) {
    Analytics.logEvent(Prefixes.MENTION)
      .create()
      .sendWithParameters({ postType: data.type, comment: false })
      .times(mentions);
  }
  try {
    // The server has not counted the new post yet.
    const { value } = await realtimeDatabase.readOnce(
      databasePath('users', ownerId, 'metrics', `${data.type}Count`),
    );
    const level = (Number(value) || 0) + 1;
    usageAnalytics.logEvent('level_up', { character: 'poster', level, userId: ownerId });
  } catch (error) {
    logger.error(error);
  }
}

export function logEditPostAnalytics(input: PostSaveInput): void {
  const slides = (input.localMedia?.length ?? 0) + (input.mediaGallery?.media?.length ?? 0);
  Analytics.logEvent(Prefixes.POST)
    .update()
    .sendWithParameters({
      ...formatPostAnalytics(input),
      hasGallery: (input.localMedia?.length ?? 0) > 1 || (input.mediaGallery?.media?.length ?? 0) > 1,
      numberSlides: slides,
    });
}

export function logSharedToClubs(postId: string, { ownerId, duplicate = [] }: PostSaveInput): void {
  const clubIds = duplicate.map(({ id }) => id).join(',');
  Analytics.logEvent(Prefixes.CLUB)
    .sharePostToClubs()
    .sendWithParameters({ userId: ownerId, postId, clubIds });
}
