import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyState } from '@/shared/components/EmptyState';

/** The empty state of lists for riders who know nobody yet. Leads to other riders. */
export function FindRidersEmptyState({ text }: { text: string }) {
  const navigation = useNavigation();
  return (
    <EmptyState icon={IconNames.Club} text={text}>
      <PrimaryButton
        size="md"
        title={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneButtonText')}
        onPress={() => navigation.navigate(SignedInRoutes.Main, { screen: TabBarRoute.FIND })}
      />
    </EmptyState>
  );
}
