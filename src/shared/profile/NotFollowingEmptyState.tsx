import { I18n } from '@/localization';
import { FindRidersEmptyState } from './FindRidersEmptyState';

/** The empty state for riders who follow nobody yet. */
export const NotFollowingEmptyState = () => (
  <FindRidersEmptyState text={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneMainText')} />
);
