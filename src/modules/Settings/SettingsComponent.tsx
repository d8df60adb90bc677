/*
 * Draws the settings menu, in which most rows just navigate to another screen. Three parts depend
 * on the rider or device: the contacts row needs a contact source, the administrators' section
 * needs an admin, and the version at the bottom comes from the configuration. Two rows do more
 * than navigate: the guidelines open a web page through an asynchronous task, and logging out asks
 * first, then logs an event and dispatches to the store.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useContactSources } from '@/modules/Contacts/useContactSources';
import { MenuRow, SeparatedRows } from '@/shared/components/MenuRow';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useScreenView } from '@/shared/hooks/useScreenView';
import { confirm } from '@/shared/modals/confirm';
import { LogoutIcon } from '@/shared/profile/profileParts';
import { useIsAdmin, useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch } from '@/store/hooks';
import { AdminZone } from './AdminZone';
import { openWebPage } from './openWebPage';

/** The settings menu. */
export function SettingsComponent() {
  const { navigate } = useNavigation();
  const { APP_VERSION } = useConfig();
  // An empty list of sources removes the contacts row, since its screen would have nowhere to look
  // for friends.
  const canFindFriends = useContactSources().length > 0;
  // Only the task's function is taken, so the row shows no progress while the page opens. The
  // event is sent before the page is opened and therefore counts presses, including those after
  // which opening fails.
  const [openGuidelines] = useAsyncTask(async () => {
    Analytics.logEvent(Prefixes.OUTBOUND_LINK).website('guidelines').send();
    await openWebPage('GUIDELINES_URL');
  });
  const logOut = useLogOut();
  // `useIsAdmin` is a hook too, although it is called inside the JSX below. An early return placed
  // between here and there would change the number of hooks from one render to the next, which
  // React does not allow.
  useScreenView('more');

  return (
    <ThemedScrollView>
      <SeparatedRows>
        <MenuRow
          title={I18n.t('client.moreTab.generalSettings')}
          onPress={() => navigate(SignedInRoutes.GeneralStg)}
        />
        <MenuRow
          title={I18n.t('client.moreTab.notificationSettings')}
          onPress={() => navigate(SignedInRoutes.NotificationStg)}
        />
        <MenuRow
          title={I18n.t('client.moreTab.account')}
          onPress={() => navigate(SignedInRoutes.AccountSettings)}
        />
        <MenuRow
          title={I18n.t('client.moreTab.languagesSettings')}
          onPress={() => navigate(SignedInRoutes.LanguagesStg)}
        />
        <MenuRow
          title={I18n.t('client.referrals.settingsNavLink')}
          onPress={() => navigate(SignedInRoutes.Invite, { origin: SignedInRoutes.SettingsV2 })}
          testID="invite-settings-screen"
        />
        {canFindFriends && (
          <MenuRow
            title={I18n.t('client.contacts.settingScreenTitle')}
            onPress={() => navigate(SignedInRoutes.Contacts)}
          />
        )}
        <MenuRow
          title={I18n.t('client.moreTab.helpCenter')}
          onPress={() => navigate(SignedInRoutes.HelpCenter)}
          testID="help-center"
        />
        <MenuRow
          title={I18n.t('client.moreTab.blockedUsers')}
          onPress={() => navigate(SignedInRoutes.BlockedUsers)}
          testID="blocked-users-screen-button"
        />
        <MenuRow title={I18n.t('client.moreTab.privacy')} onPress={() => navigate(SignedInRoutes.Privacy)} />
        <MenuRow title={I18n.t('client.moreTab.communityGuidelines')} onPress={openGuidelines} />
        <MenuRow
          title={I18n.t('client.moreTab.logOut')}
          icon={<LogoutIcon />}
          onPress={logOut}
          testID="logout"
        />
      </SeparatedRows>
      {useIsAdmin() && <AdminZone />}
      <BottomContent>
        <Body>{`${I18n.t('client.moreTab.appVersionLabel')}: ${APP_VERSION}`}</Body>
      </BottomContent>
    </ThemedScrollView>
  );
}

/** Returns a function that logs the rider out after a confirmation. */
function useLogOut(): () => Promise<void> {
  const dispatch = useAppDispatch();
  // Read while rendering, because hooks cannot be called in the function returned below. That
  // function keeps the id for the analytics event.
  const userId = useMyProfileId();

  // Made anew at each render, so it must not become an effect dependency without being memoized
  // first.
  return async () => {
    const isConfirmed = await confirm({
      title: I18n.t('client.moreTab.logOut'),
      message: I18n.t('client.moreTab.logOutMessage'),
      cancel: I18n.t('client.moreTab.logOutCancel'),
      confirm: I18n.t('client.moreTab.logOut'),
      isDestructive: true,
    });
    // A declined confirmation ends here: no event is logged and the session stays as it is.
    if (!isConfirmed) return;
    // Comes before the dispatch, so the event is logged while the rider is still signed in.
    Analytics.logEvent(Prefixes.LOGOUT).user_initiated().sendWithParameters({ userId, method: 'email' });
    dispatch(actionCreators.logout());
  };
}

const BottomContent = styled(View)({ marginVertical: spacing(3), marginHorizontal: spacing(2) });
