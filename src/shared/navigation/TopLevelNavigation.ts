import {
  CommonActions,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';

type Navigator = NavigationContainerRef<ReactNavigation.RootParamList>;

let navigator: Navigator | undefined;

/**
 * Navigation for code outside the screens: links, push messages, overlays. Ignores names that no mounted navigator
 * knows.
 */
export const TopLevelNavigation = {
  /** The container passes null when it unmounts; the last navigator is kept then. */
  setTopLevelNavigator(handle: Navigator | null): void {
    if (handle) navigator = handle;
  },

  navigate(name: string, params?: object): void {
    navigator?.dispatch(CommonActions.navigate(name, params));
  },

  push(name: string, params?: object): void {
    navigator?.dispatch(StackActions.push(name, params));
  },

  replace(name: string, params?: object): void {
    navigator?.dispatch(StackActions.replace(name, params));
  },

  /** Closes all screens and opens one, as at the start. */
  reset(name: string, params?: object): void {
    navigator?.dispatch(CommonActions.reset({ routes: [{ name, params }] }));
  },

  /** False when there is no screen to go back to. */
  goBack(): boolean {
    if (!navigator?.canGoBack()) return false;
    navigator.dispatch(CommonActions.goBack());
    return true;
  },

  /** The visible screen. */
  getActiveRoute() {
    return navigator?.getCurrentRoute();
  },

  /** The name of the visible screen in a navigation state, however deeply it is nested. */
  getActiveRouteName(state: NavigationState | PartialState<NavigationState>): string | undefined {
    const route = state.routes[state.index ?? state.routes.length - 1];
    return route?.state ? TopLevelNavigation.getActiveRouteName(route.state) : route?.name;
  },
};
