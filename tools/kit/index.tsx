import '@/platform/GestureRoot';
import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { persistor, store } from '@/appStore';
import { NotificationBar } from '@/boot/NotificationBar';
import { ToastHost } from '@/boot/ToastHost';
import { LocalizationProvider } from '@/localization/LocalizationProvider';
import { Themes } from '@/model/entities';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { RouteStack } from '@/navigation/RouteStack';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { DoubleTapShield } from '@/platform/doubleTapGuard';
import { ModalStage } from '@/platform/modals/ModalStage';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { actionCreators } from '@/store/settings/settingsSlice';
import { Basics } from './Basics';
import { Buttons } from './Buttons';
import { Forms } from './Forms';
import { Hints } from './Hints';
import { Icons } from './Icons';
import { Lists } from './Lists';
import { Media } from './Media';
import { MediaEditors } from './MediaEditors';
import { Messages } from './Messages';
import { Navigation } from './Navigation';
import { Onboarding } from './Onboarding';
import { People } from './People';
import { Posts } from './Posts';
import { Texts } from './Texts';

const theme = new URLSearchParams(location.search).get('kit') === Themes.dark ? Themes.dark : Themes.light;
// Both themes are shown side by side, and would overwrite each other's in `localStorage`.
persistor.pause();
persistor.onRestored(() => store.dispatch(actionCreators.setSettings({ theme })));

function Kit() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <LocalizationProvider>
          <BrumoThemeProvider>
            <ModalStage>
              <AppNavigationContainer themePreference={theme}>
                <RouteStack routes={routes} />
              </AppNavigationContainer>
              <DialogHost theme={theme} />
            </ModalStage>
            <NotificationBar />
            <ToastHost />
            <DoubleTapShield />
          </BrumoThemeProvider>
        </LocalizationProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

const routes = { Kit: { screen: Pieces, title: () => "Brumo's kit", options: { headerLeft: undefined } } };

function Pieces() {
  return (
    <ThemedScrollView>
      <Basics />
      <Icons />
      <Buttons />
      <Forms />
      <Messages />
      <Hints />
      <Lists />
      <Media />
      <MediaEditors />
      <People />
      <Posts />
      <Texts />
      <Navigation />
      <Onboarding />
    </ThemedScrollView>
  );
}

registerRootComponent(Kit);
