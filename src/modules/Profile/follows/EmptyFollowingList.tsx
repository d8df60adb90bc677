/*
 * Fills the list of followed riders when it is empty. Another rider's profile gets a plain text,
 * while the user's own gets a text and a button that leads to the tab for finding riders.
 */
import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyList, EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { PageMiddle } from '@/shared/components/layout';

/** Shown when a rider follows nobody. */
export function EmptyFollowingList({ isMyProfile }: { isMyProfile: boolean }) {
  const navigation = useNavigation();
  if (!isMyProfile)
    return <EmptyList text={I18n.t('client.emptyStates.otherUsers.notFollowingAnyoneMainText')} />;
  // The button goes to the main route and names the tab inside it, because the tab is nested
  // there.
  return (
    <PageMiddle>
      <EmptyStateMainText
        centered
        mainText={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneMainText')}
      />
      <PrimaryButton
        size="md"
        title={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneButtonText')}
        onPress={() => navigation.navigate(SignedInRoutes.Main, { screen: TabBarRoute.FIND })}
      />
    </PageMiddle>
  );
}
