import { SUPPORT_EMAIL } from '@/core/supportEmail';
import { mapTexts } from './mapTexts';

/** Puts the address that riders write to for help into the texts that name it. */
export const withSupportAddress = <Texts extends object>(texts: Texts): Texts =>
  mapTexts(texts, (text) => text.replace('{supportEmail}', SUPPORT_EMAIL));
