import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { EmptyState } from '@/shared/components/EmptyState';
import { NotFollowingEmptyState } from '@/shared/profile/NotFollowingEmptyState';

/** Shown when a rider follows nobody. */
export const EmptyFollowingList = ({ isMyProfile }: { isMyProfile: boolean }) =>
  isMyProfile ? (
    <NotFollowingEmptyState />
  ) : (
    <EmptyState
      icon={IconNames.Club}
      text={I18n.t('client.emptyStates.otherUsers.notFollowingAnyoneMainText')}
    />
  );
