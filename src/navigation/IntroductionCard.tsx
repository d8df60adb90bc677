import { type RouteProp, useRoute } from '@react-navigation/native';
import type { PopupCardKeys } from '@/model/guidance';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { useMyProfile } from '@/shared/profile/useMyProfile';

/** The card that introduces a screen which is still to come. */
export function IntroductionCard({ card }: { card: PopupCardKeys }) {
  const { _id } = useMyProfile();
  const { params = {} } = useRoute<RouteProp<Record<string, { profileId?: string }>>>();
  // The card about profiles is about the rider's own.
  const isOthers = params.profileId !== undefined && params.profileId !== _id;
  return !isOthers && <ConsumablePopupCard loadKey={card} profileId={_id} />;
}
