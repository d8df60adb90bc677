import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Boot } from './boot/Boot';
import { ErrorBoundary } from './boot/ErrorBoundary';
import { ConfigProvider } from './core/config/ConfigProvider';
import { LocalizationProvider } from './localization/LocalizationProvider';
import { GestureRoot } from './platform/GestureRoot';
import { HolidayProvider } from './shared/holiday/HolidayProvider';
import { PortalProvider } from './shared/portals/PortalProvider';
import { persistor, store } from './store';
import { PersistenceGate } from './store/persistence/PersistenceGate';

export function App() {
  return (
    <GestureRoot style={styles.screen}>
      <Provider store={store}>
        <PersistenceGate persistor={persistor}>
          <ConfigProvider>
            <SafeAreaProvider>
              <HolidayProvider>
                <PortalProvider>
                  <LocalizationProvider>
                    <ErrorBoundary>
                      <Boot />
                    </ErrorBoundary>
                  </LocalizationProvider>
                </PortalProvider>
              </HolidayProvider>
            </SafeAreaProvider>
          </ConfigProvider>
        </PersistenceGate>
      </Provider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
