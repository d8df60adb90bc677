import { I18n } from '@/localization';
import type { Skill } from '@/model/records';

/** A riding skill in the rider's language. Those that riders make up stay as they are. */
export const translatedLabel = ({ label }: Pick<Skill, 'label'>): string =>
  I18n.tWithFallback(`client.ridingSkills.${label}`, label);
