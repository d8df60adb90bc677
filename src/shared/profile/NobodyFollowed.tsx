import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { CenteredXY } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

/** Leads a rider who follows nobody yet to others. */
export function NobodyFollowed() {
  const navigation = useNavigation();
  return (
    <CenteredXY style={{ gap: spacing(2), padding: spacing(2) }}>
      <Body align="center" mb={0}>
        {I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneMainText')}
      </Body>
      <PrimaryButton
        size="md"
        title={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneButtonText')}
        onPress={() => navigation.navigate(SignedInRoutes.Main, { screen: TabBarRoute.FIND })}
      />
    </CenteredXY>
  );
}
