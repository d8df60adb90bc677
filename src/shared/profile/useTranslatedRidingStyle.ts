import { I18n } from '@/localization';
import type { RidingStyle } from '@/model/records';

/** Returns a function that translates a riding style: it copies it with another name. */
export const useTranslatedRidingStyle = () => translate;

const translate = (ridingStyle: RidingStyle): RidingStyle => ({
  ...ridingStyle,
  style: I18n.tWithFallback(`server.collections.ridingstyles.${ridingStyle.style}.style`, ridingStyle.style),
});
