import { I18n } from '@/localization';
import type { TextElement } from '@/model/records/attachment';

/** A text of an attachment, as the reader gets to see it. A time that is none stays the text that the server sent. */
export function formatTextElement({ as, value }: TextElement): string {
  if (as !== 'time') return value;
  const date = new Date(value ?? Number.NaN);
  if (!Number.isNaN(date.getTime())) return I18n.formatDate(date, 'PPp');
  return typeof value === 'string' ? value : '';
}
