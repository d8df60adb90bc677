import { mentionsOf, parseValue } from './mentionParts';

/** What a post, a comment or a ride says of a text with mention tokens. Without mentions the plain text says it all. */
export function writtenText(richText: string) {
  const { parts, plainText: text } = parseValue(richText);
  const mentions = mentionsOf(parts);
  return mentions.length > 0 ? { text, richText, mentions } : { text, richText: null, mentions: null };
}
