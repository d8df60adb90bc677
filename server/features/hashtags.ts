import { ActionTypes } from '../../src/model/commands';
import { findHashtags } from '../../src/model/hashtags';
import { asText } from '../core/data';
import type { CommandHandler, Feature } from '../core/feature';

/** The hashtags of a text, without "#" and in lower case. */
export const hashtagsIn = (text: string): string[] =>
  findHashtags(text).map(({ hashtag }) => hashtag.toLowerCase());

/** Counts a use of the hashtag, by which search ranks. */
const recordUse: CommandHandler = (data, { services: { tables } }) => {
  const hashtag = asText(data.hashtag);
  const [key] = hashtagsIn(`#${hashtag}`);
  if (key !== hashtag.toLowerCase()) return;
  const known = tables.hashtags.get(key) ?? { hashtag, uses: 0 };
  tables.hashtags.put(key, { ...known, uses: known.uses + 1 });
};

export const hashtags: Feature = {
  commands: { [ActionTypes.HASHTAG_CREATE]: recordUse, [ActionTypes.HASHTAG_SELECT]: recordUse },
};
