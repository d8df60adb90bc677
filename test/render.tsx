import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createBrumoStore } from '@/store';

/** Draws an element as the application does, with a store of its own unless it is given one. */
export function renderInApp(element: ReactElement, store = createBrumoStore().store) {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return { store, ...render(element, { wrapper }) };
}
