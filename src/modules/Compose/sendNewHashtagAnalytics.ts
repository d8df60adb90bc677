import { type ActionResult, createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { extractHashtagsWithIndices } from '@/shared/richText/entities';

/** Where a new hashtag was written. */
export enum SourceType {
  POST = 'post',
  COMMENT = 'comment',
}

/** Reports the hashtags that an edit has added to a text. The server suggests them in the search. */
export function sendNewHashtagAnalytics(
  oldText: string | undefined,
  newText: string,
  sourceType: SourceType,
): Promise<ActionResult[]> {
  const hashtagsOf = (text: string) => extractHashtagsWithIndices(text).map(({ entity }) => entity);
  const old = new Set(hashtagsOf(oldText ?? ''));
  const added = hashtagsOf(newText).filter((hashtag) => !old.has(hashtag));
  return Promise.all(
    added.map((hashtag) => {
      const data = { hashtag, sourceType };
      Analytics.logEvent(Prefixes.HASHTAG).create().sendWithParameters(data);
      return createAction(ActionTypes.HASHTAG_CREATE, data);
    }),
  );
}
