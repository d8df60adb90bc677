import { mentionsOf, parseValue } from './mentionParts';

/** The text fields of a post, a comment or a ride. Texts without mentions need no rich text. */
export function toTextFields(richText: string) {
  const { parts, plainText: text } = parseValue(richText);
  const mentions = mentionsOf(parts);
  return mentions.length > 0 ? { text, richText, mentions } : { text, richText: null, mentions: null };
}
