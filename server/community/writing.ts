/*
 * Turns a draft with short mention keys into a plain and a rich text, plus a list of where each
 * mention stands. One pass over the matches builds both texts side by side, while each key is
 * looked up in the community's content for its name and link. An unknown key ends the conversion
 * with an error.
 */
import { formatLink, type MentionKind, type MentionRef } from '../../src/model/mentions';
import type { WrittenText } from '../../src/model/records';
import { clubs } from './content/clubs';
import { events } from './content/events';
import { riders } from './content/riders';
import { clubId, eventId, riderId } from './ids';

/** `@lena`, `@club:slow` or `@event:soup`. */
const MENTION = /@(?:(club|event):)?([a-z]+)/g;

/** A text in both saved forms: plain, and with its mentions as links. */
export function withMentions(draft: string): WrittenText {
  const mentions: MentionRef[] = [];
  let text = '';
  let richText = '';
  // The index in the draft just after the last mention: the text from here on is still to be
  // copied.
  let end = 0;
  for (const match of draft.matchAll(MENTION)) {
    const { name, token } = resolveMention(
      match[1] === 'club' || match[1] === 'event' ? match[1] : 'user',
      match[2],
    );
    const before = draft.slice(end, match.index);
    end = match.index + match[0].length;
    const slug = `@${name}`;
    const charPosition = text.length + before.length;
    mentions.push({
      rich: token.slice(1, -1),
      slug,
      charPosition,
      endCharPosition: charPosition + slug.length,
      position: mentions.length,
    });
    text += before + slug;
    richText += before + token;
  }
  const remainingText = draft.slice(end);
  // Without a match `end` is still 0, so the remaining text is the whole draft.
  if (mentions.length === 0) return { text: remainingText, richText: null, mentions: null };
  return { text: text + remainingText, richText: richText + remainingText, mentions };
}

function resolveMention(kind: MentionKind, key = ''): { name: string; token: string } {
  if (kind === 'club' && isKey(clubs, key)) {
    const { name } = clubs[key];
    return { name, token: formatLink(kind, { _id: clubId(key), name }) ?? '' };
  }
  if (kind === 'event' && isKey(events, key)) {
    const { title } = events[key];
    return { name: title, token: formatLink(kind, { id: eventId(key), title }) ?? '' };
  }
  if (kind === 'user' && isKey(riders, key)) {
    const { name } = riders[key];
    return { name, token: formatLink(kind, { _id: riderId(key), username: name }) ?? '' };
  }
  throw new Error(`Nobody knows the ${kind} ${key}`);
}

const isKey = <T extends object>(record: T, key: string): key is keyof T & string =>
  Object.hasOwn(record, key);
