import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { EmptyState } from '@/shared/components/EmptyState';
import { NobodyFollowed } from '@/shared/profile/NobodyFollowed';

/** Stands where nobody is followed. */
export const EmptyFollowingList = ({ isMyProfile }: { isMyProfile: boolean }) =>
  isMyProfile ? (
    <NobodyFollowed />
  ) : (
    <EmptyState
      icon={IconNames.Club}
      text={I18n.t('client.emptyStates.otherUsers.notFollowingAnyoneMainText')}
    />
  );
