import { SUPPORT_EMAIL } from '@/core/supportEmail';
import { mapTexts } from './mapTexts';

/** Inserts the e-mail address of the support into the texts that mention it. */
export const withSupportAddress = <Texts extends object>(texts: Texts): Texts =>
  mapTexts(texts, (text) => text.replace('{supportEmail}', SUPPORT_EMAIL));
