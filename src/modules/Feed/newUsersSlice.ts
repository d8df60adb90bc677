import type { WelcomeType } from '@/model/community';
import type { RootState } from '@/store/state';

declare module '@/store/state' {
  interface RootState {
    readonly newUsers: NewUsersState;
  }
}

interface NewUsersState {
  /** By new rider: how the rider has interacted with their card since the application started, without repeats. */
  readonly interactions: Readonly<Record<string, readonly WelcomeInteraction[]>>;
}

interface WelcomeInteraction {
  readonly type: WelcomeType;
}

const initialState: NewUsersState = { interactions: {} };

export const actionTypeKeys = {
  SAVE_WELCOME_EVENT: 'interactions/SAVE_WELCOME_EVENT',
  DELETE_WELCOME_EVENT: 'interactions/DELETE_WELCOME_EVENT',
} as const;

interface WelcomeEvent {
  /** The new rider's profile id. */
  readonly sink: string;
  readonly type: WelcomeType;
}

export const actionCreators = {
  saveWelcomeEvent: (payload: WelcomeEvent) => ({ type: actionTypeKeys.SAVE_WELCOME_EVENT, payload }),
  deleteWelcomeEvent: (payload: WelcomeEvent) => ({ type: actionTypeKeys.DELETE_WELCOME_EVENT, payload }),
};

type NewUsersAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function newUsersReducer(state: NewUsersState = initialState, action: NewUsersAction): NewUsersState {
  if (!Object.values(actionTypeKeys).includes(action.type)) return state;
  const { sink, type } = action.payload ?? {};
  if (!sink || !type) return state;
  const earlier = (Object.hasOwn(state.interactions, sink) && state.interactions[sink]) || [];
  const others = earlier.filter((interaction) => interaction.type !== type);
  const isSaved = action.type === actionTypeKeys.SAVE_WELCOME_EVENT;
  if (isSaved && others.length < earlier.length) return state;
  return { interactions: { ...state.interactions, [sink]: isSaved ? [...earlier, { type }] : others } };
}

/** The new riders with whose cards the rider has interacted in this way. */
export const getAllEventsByType = (state: RootState, type: WelcomeType): string[] =>
  Object.entries(state.newUsers.interactions)
    .filter(([, interactions]) => interactions.some((interaction) => interaction.type === type))
    .map(([profileId]) => profileId);
