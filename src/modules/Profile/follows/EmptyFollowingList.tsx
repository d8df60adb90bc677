import { I18n } from '@/localization';
import { EmptyList } from '@/shared/lists/listStates';
import { NobodyFollowed } from '@/shared/profile/NobodyFollowed';

/** Stands where nobody is followed. */
export const EmptyFollowingList = ({ isMyProfile }: { isMyProfile: boolean }) =>
  isMyProfile ? (
    <NobodyFollowed />
  ) : (
    <EmptyList text={I18n.t('client.emptyStates.otherUsers.notFollowingAnyoneMainText')} />
  );
