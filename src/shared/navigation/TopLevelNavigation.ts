import {
  CommonActions,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';

type Navigator = NavigationContainerRef<ReactNavigation.RootParamList>;

let navigator: Navigator | undefined;

/** Lets code that is no screen open one: links, push messages, overlays. A name that no open navigator knows opens nothing. */
export const TopLevelNavigation = {
  /** The container gives null when it is taken down; the last real one stays. */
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

  /** False when there is no screen to go back to. */
  goBack(): boolean {
    if (!navigator?.canGoBack()) return false;
    navigator.dispatch(CommonActions.goBack());
    return true;
  },

  /** The screen that the rider sees. */
  getActiveRoute() {
    return navigator?.getCurrentRoute();
  },

  /** The name of the screen that a state shows, however deep it lies in navigators. */
  getActiveRouteName(state: NavigationState | PartialState<NavigationState>): string | undefined {
    const route = state.routes[state.index ?? state.routes.length - 1];
    return route?.state ? TopLevelNavigation.getActiveRouteName(route.state) : route?.name;
  },
};
