import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { CenteredXY } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

/** Stands where a list is empty because the rider knows nobody yet: says so, and leads to other riders. */
export function LeadToRiders({ text }: { text: string }) {
  const navigation = useNavigation();
  return (
    <CenteredXY style={{ gap: spacing(2), padding: spacing(2) }}>
      <Body align="center" mb={0}>
        {text}
      </Body>
      <PrimaryButton
        size="md"
        title={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneButtonText')}
        onPress={() => navigation.navigate(SignedInRoutes.Main, { screen: TabBarRoute.FIND })}
      />
    </CenteredXY>
  );
}
