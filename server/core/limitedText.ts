import { reverseRichText } from '../../src/model/mentions';
import { textLimits } from '../../src/model/textLimits';
import { asText } from './data';
import { Refusal } from './http';
import { fillIn } from './texts';

/** Validates the length of a text that a rider has written. A mention counts as the name that is displayed. */
export function asLimitedText(value: unknown, kind: 'line' | 'text' = 'text'): string {
  const max = textLimits[kind];
  const text = asText(value);
  if (text.length > max && reverseRichText(text).length > max)
    throw new Refusal(422, 'long_text', ({ refusals }) => fillIn(refusals.longText, { max }));
  return text;
}
