import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createBrumoStore } from '@/appStore';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Renders an element inside the application's providers, with a new store unless one is given. */
export function renderInApp(element: ReactElement, store = createBrumoStore().store) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <SafeAreaInsetsContext value={noInsets}>
        <BrumoThemeProvider>{children}</BrumoThemeProvider>
      </SafeAreaInsetsContext>
    </Provider>
  );
  return { store, ...render(element, { wrapper }) };
}
