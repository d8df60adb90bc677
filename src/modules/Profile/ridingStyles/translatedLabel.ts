import { I18n } from '@/localization';
import type { Skill } from '@/model/records';

/** A riding skill in the rider's language. Skills that riders have created are not translated. */
export const translatedLabel = ({ label }: Pick<Skill, 'label'>): string =>
  I18n.tWithFallback(`client.ridingSkills.${label}`, label);
