import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { CenteredXY } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { Title4 } from '@/shared/typography';

/** Leads a rider who follows nobody yet to others. */
export function NobodyFollowed() {
  const navigation = useNavigation();
  return (
    <CenteredXY style={{ gap: spacing(2), padding: spacing(2) }}>
      <Title4 align="center">{I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneMainText')}</Title4>
      <PrimaryButton
        size="md"
        title={I18n.t('client.emptyStates.loggedInUser.notFollowingAnyoneButtonText')}
        onPress={() => navigation.navigate(SignedInRoutes.Main, { screen: TabBarRoute.FIND })}
      />
    </CenteredXY>
  );
}
