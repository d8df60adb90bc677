import { I18n } from '@/localization';
import { LeadToRiders } from './LeadToRiders';

/** Leads a rider who follows nobody yet to others. */
export const NobodyFollowed = () => (
  <LeadToRiders text={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneMainText')} />
);
