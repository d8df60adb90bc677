/*
 * Shows who is signed in and links to the account's actions. The facts come from two places: name
 * and creation date from the profile, e-mail address and identity provider from the auth state in
 * the store. The provider decides what is offered: only an `IDP.BRUMO` account gets the password
 * row, while another provider is shown by name instead.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { IDP } from '@/model/community';
import { SignedInRoutes } from '@/model/routes';
import { MyUserAvatar } from '@/shared/components/avatars';
import { MenuRow, SeparatedRows } from '@/shared/components/MenuRow';
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, BodyTiny, Title3 } from '@/shared/typography';
import { useAppSelector } from '@/store/hooks';

const texts = 'client.moreTab.accountSettingsScreen';

/** The signed-in account and its actions. */
export function AccountSettingsScreen() {
  const { navigate } = useNavigation();
  // When set, this text is drawn over the bottom of the page; otherwise nothing is rendered for
  // it.
  const { REMOTE_CONFIG_DEBUG } = useConfig();
  const { username, createdAt, initial } = useMyProfile();
  const formatDate = useFormatDate();
  const { email, idp } = useAppSelector(({ auth }) => auth.user);
  // The fallback is visible only if `initial` is falsy. Without `createdAt`, a truthy `initial`
  // hides the whole "member since" line, and a falsy one shows it with the text for an unknown
  // date.
  const date = createdAt ? formatDate(createdAt, 'PPP') : I18n.t(`${texts}.unknownCreatedAt`);

  return (
    <ThemedBackground>
      <ThemedScrollView>
        <Rider>
          <MyUserAvatar size="m" />
          <Facts>
            <Title3>{username}</Title3>
            {email ? <Fact>{email}</Fact> : null}
            {idp && idp !== IDP.BRUMO ? <Fact>{idp.toUpperCase()}</Fact> : null}
            {createdAt || !initial ? <Fact>{I18n.t(`${texts}.memberSince`, { date })}</Fact> : null}
          </Facts>
        </Rider>
        <SeparatedRows>
          {idp === IDP.BRUMO && (
            <MenuRow
              title={I18n.t(`${texts}.updatePassword`)}
              onPress={() => navigate(SignedInRoutes.UpdatePassword)}
            />
          )}
          <MenuRow
            title={I18n.t(`${texts}.deleteAccount`)}
            onPress={() => navigate(SignedInRoutes.DeleleAccount)}
          />
        </SeparatedRows>
      </ThemedScrollView>
      {REMOTE_CONFIG_DEBUG ? <DebugText align="center">{REMOTE_CONFIG_DEBUG}</DebugText> : null}
    </ThemedBackground>
  );
}

/**
 * Lies over the scroll view, so `pointerEvents: 'none'` is needed to let touches reach the rows
 * beneath it.
 */
const DebugText = styled(BodyTiny)({
  position: 'absolute',
  bottom: spacing(1),
  left: spacing(2),
  right: spacing(2),
  pointerEvents: 'none',
});
const Rider = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  padding: spacing(2),
});
const Facts = styled(View)({ flex: 1, gap: spacing(0.5) });
const Fact = styled(Body)({ marginBottom: 0 });
