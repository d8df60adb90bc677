import '@/platform/GestureRoot';
import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { LocalizationProvider } from '@/localization/LocalizationProvider';
import { Themes } from '@/model/entities';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { store } from '@/store';
import { actionCreators } from '@/store/settings/settingsSlice';
import { Forms } from './Forms';

const theme = new URLSearchParams(location.search).get('kit') === Themes.dark ? Themes.dark : Themes.light;
store.dispatch(actionCreators.setSettings({ theme }));

function Kit() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <LocalizationProvider>
          <BrumoThemeProvider>
            <ThemedScrollView>
              <Forms />
            </ThemedScrollView>
          </BrumoThemeProvider>
        </LocalizationProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

registerRootComponent(Kit);
