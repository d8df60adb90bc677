import { I18n } from '@/localization';
import type { TextElement } from '@/model/records/attachment';

/** Formats a text of an attachment. An invalid time is shown as the server sent it. */
export function formatTextElement({ as, value }: TextElement): string {
  if (as !== 'time') return value;
  const date = new Date(value ?? Number.NaN);
  if (!Number.isNaN(date.getTime())) return I18n.formatDate(date, 'PPp');
  return typeof value === 'string' ? value : '';
}
