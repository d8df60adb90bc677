import { ActionTypes } from '../../src/model/commands';
import { findHashtags } from '../../src/model/hashtags';
import { asText } from '../core/data';
import type { CommandHandler, Feature } from '../core/feature';

/** The hashtags of a text without their "#"; "#Alps" and "#alps" are one. */
export const hashtagsIn = (text: string): string[] =>
  findHashtags(text).map(({ hashtag }) => hashtag.toLowerCase());

/** A hashtag was written or chosen: search puts those first that are used most. */
const countUse: CommandHandler = (data, { services: { tables } }) => {
  const hashtag = asText(data.hashtag);
  const [key] = hashtagsIn(`#${hashtag}`);
  if (key !== hashtag.toLowerCase()) return;
  const known = tables.hashtags.get(key) ?? { hashtag, uses: 0 };
  tables.hashtags.put(key, { ...known, uses: known.uses + 1 });
};

export const hashtags: Feature = {
  commands: { [ActionTypes.HASHTAG_CREATE]: countUse, [ActionTypes.HASHTAG_SELECT]: countUse },
};
