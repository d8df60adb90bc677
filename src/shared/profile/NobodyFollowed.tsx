import { I18n } from '@/localization';
import { LeadToRiders } from './LeadToRiders';

/** The empty state for riders who follow nobody yet. */
export const NobodyFollowed = () => (
  <LeadToRiders text={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneMainText')} />
);
