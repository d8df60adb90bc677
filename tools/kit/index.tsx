import '@/platform/GestureRoot';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { persistor, store } from '@/appStore';
import { NotificationBar } from '@/boot/NotificationBar';
import { ToastHost } from '@/boot/ToastHost';
import { LocalizationProvider } from '@/localization/LocalizationProvider';
import { Themes } from '@/model/entities';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { DoubleTapShield } from '@/platform/doubleTapGuard';
import { ModalStage } from '@/platform/modals/ModalStage';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { headerStyles } from '@/shared/theme/headerStyles';
import { BrumoThemeProvider, useTheme } from '@/shared/theme/ThemeProvider';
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

const Stack = createNativeStackNavigator();

function Kit() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <LocalizationProvider>
          <BrumoThemeProvider>
            <ModalStage>
              <AppNavigationContainer themePreference={theme}>
                <Screens />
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

function Screens() {
  return (
    <Stack.Navigator screenOptions={headerStyles(useTheme())}>
      <Stack.Screen name="Brumo's kit" component={Pieces} />
    </Stack.Navigator>
  );
}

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
