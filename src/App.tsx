/*
 * Nests the providers around `Boot`, from the store on the outside to the error boundary on the
 * inside. The order matters, since a component can use only the contexts of providers above it:
 * `ErrorBoundary` stands within localization and the portals. A React error boundary catches what
 * its descendants throw while rendering, so errors from the providers around it pass it by.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { persistor, store } from './appStore';
import { Boot } from './boot/Boot';
import { ErrorBoundary } from './boot/ErrorBoundary';
import { ConfigProvider } from './core/config/ConfigProvider';
import { LocalizationProvider } from './localization/LocalizationProvider';
import { GestureRoot } from './platform/GestureRoot';
import { HolidayProvider } from './shared/holiday/HolidayProvider';
import { PortalProvider } from './shared/portals/PortalProvider';
import { PersistenceGate } from './store/persistence/PersistenceGate';

export function App() {
  return (
    <Provider store={store}>
      {/* Phones show the splash screen until the first view, so there is none before the state is restored. */}
      <PersistenceGate persistor={persistor}>
        <GestureRoot style={styles.screen}>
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
        </GestureRoot>
      </PersistenceGate>
    </Provider>
  );
}

/**
 * `flex: 1` asks for all the free height; a plain view would be just as high as its content.
 */
const styles = StyleSheet.create({ screen: { flex: 1 } });
