import { I18n } from '@/localization';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { CenteredXY } from '@/shared/components/layout';
import { NobodyFollowed } from '@/shared/profile/NobodyFollowed';

/** Stands where nobody is followed. */
export const EmptyFollowingList = ({ isMyProfile }: { isMyProfile: boolean }) =>
  isMyProfile ? (
    <NobodyFollowed />
  ) : (
    <CenteredXY>
      <EmptyStateMainText
        centered
        mainText={I18n.t('client.emptyStates.otherUsers.notFollowingAnyoneMainText')}
      />
    </CenteredXY>
  );
