import { fr } from 'date-fns/locale/fr';
import server from '@/model/serverTexts/fr.json';
import { mapTexts } from '../mapTexts';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

const NO_BREAK_SPACE = '\u00a0';

/** French has a space before these punctuation marks. A non-breaking one keeps a mark from starting a line. */
const bindMarks = (text: string) =>
  text.replace(/ (?=[?!:;»])/g, NO_BREAK_SPACE).replace(/« /g, `«${NO_BREAK_SPACE}`);

export const texts = mapTexts(withSupportAddress({ client, server }), bindMarks);
export const dateRules = fr;
