import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { DestructiveButton } from '@/shared/components/buttons';
import { CenteredXY } from '@/shared/components/layout';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch } from '@/store/hooks';

/** The way out, until the settings are there. */
export function SettingsComponent() {
  const dispatch = useAppDispatch();

  function logOut() {
    Analytics.logEvent(Prefixes.LOGOUT).user_initiated().send();
    dispatch(actionCreators.logout());
  }

  return (
    <CenteredXY>
      <DestructiveButton title={I18n.t('client.moreTab.logOut')} onPress={logOut} />
    </CenteredXY>
  );
}
