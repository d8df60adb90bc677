import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { PrimaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { useBeginClubPost } from './useBeginClubPost';

/** Stands in the feed of a club in which nobody has written yet. */
export function InviteToPost({ club }: { club: Club }) {
  const { beginPost } = useBeginClubPost(club);
  return (
    <Place>
      <Body align="center" mb={0}>
        {I18n.t('client.emptyStates.loggedInUser.noPostsMainText')}
      </Body>
      <PrimaryButton
        size="md"
        title={I18n.t('client.emptyStates.loggedInUser.noPostsButtonText')}
        onPress={beginPost}
      />
    </Place>
  );
}

const Place = styled(View)({ alignItems: 'center', gap: spacing(2), padding: spacing(4) });
