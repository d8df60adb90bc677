import { I18n } from '@/localization';
import type { RidingStyle } from '@/model/records';

/** Gives what puts a riding style into the rider's language: a copy with another name. */
export const useTranslatedRidingStyle = () => translate;

const translate = (ridingStyle: RidingStyle): RidingStyle => ({
  ...ridingStyle,
  style: I18n.tWithFallback(`server.collections.ridingstyles.${ridingStyle.style}.style`, ridingStyle.style),
});
