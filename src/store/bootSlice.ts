declare module '@/store/state' {
  interface RootState {
    readonly boot: BootState;
  }
}

export interface BootState {
  /** The link to open after the sign-in; empty when there is none. */
  readonly dynamicLink: string;
  /** True once the rider has finished the first-run setup. The notification permission is requested only then. */
  readonly afterOnboardingView: boolean;
}

export enum BootActionTypeKeys {
  SET_DYNAMIC_LINK = 'boot/SET_DYNAMIC_LINK',
  CLEAR_DYNAMIC_LINK = 'boot/CLEAR_DYNAMIC_LINK',
  TOGGLE_AFTER_ONBOARDING_VIEW = 'boot/TOGGLE_AFTER_ONBOARDING_VIEW',
}

export const actionCreators = {
  setDynamicLink: (link: string) => ({ type: BootActionTypeKeys.SET_DYNAMIC_LINK, link }) as const,
  clearDynamicLink: () => ({ type: BootActionTypeKeys.CLEAR_DYNAMIC_LINK }) as const,
  toggleAfterOnboarding: (payload: boolean) =>
    ({ type: BootActionTypeKeys.TOGGLE_AFTER_ONBOARDING_VIEW, payload }) as const,
};

type BootAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export const initialState: BootState = { dynamicLink: '', afterOnboardingView: false };

export function bootReducer(state: BootState = initialState, action: BootAction): BootState {
  switch (action.type) {
    case BootActionTypeKeys.SET_DYNAMIC_LINK:
      return { ...state, dynamicLink: action.link };
    case BootActionTypeKeys.CLEAR_DYNAMIC_LINK:
      return { ...state, dynamicLink: '' };
    case BootActionTypeKeys.TOGGLE_AFTER_ONBOARDING_VIEW:
      return { ...state, afterOnboardingView: action.payload };
    default:
      return state;
  }
}
