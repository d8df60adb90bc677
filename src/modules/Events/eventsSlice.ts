import { useAppDispatch } from '@/store/hooks';

declare module '@/store/state' {
  interface RootState {
    readonly events: EventsState;
  }
}

interface EventsState {
  /** The rider is choosing the place of a new event on the events map. */
  readonly isVisible: boolean;
  /** The riders invited by event id. The server does not return them, and nobody should be invited twice. */
  readonly invited: Readonly<Record<string, readonly string[]>>;
}

const initialState: EventsState = { isVisible: false, invited: {} };

export const eventActionTypeKeys = {
  TOGGLE_IS_SELECTOR_VISIBLE: 'event/TOGGLE_IS_SELECTOR_VISIBLE',
  SET_INVITED: 'event/SET_INVITED',
} as const;

export const actionCreators = {
  toggle: (isVisible: boolean) => ({
    type: eventActionTypeKeys.TOGGLE_IS_SELECTOR_VISIBLE,
    payload: { isVisible },
  }),
  setInvited: (eventId: string, riderId: string, isInvited: boolean) => ({
    type: eventActionTypeKeys.SET_INVITED,
    payload: { eventId, riderId, isInvited },
  }),
};

type EventsAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

/** The number of events whose invitations are kept. Older ones are dropped: they are over or full. */
const MAX_EVENTS = 50;

export function eventsReducer(state: EventsState = initialState, action: EventsAction): EventsState {
  switch (action.type) {
    case eventActionTypeKeys.TOGGLE_IS_SELECTOR_VISIBLE:
      return { ...state, isVisible: action.payload.isVisible };
    case eventActionTypeKeys.SET_INVITED: {
      const { eventId, riderId, isInvited } = action.payload;
      const { [eventId]: alreadyInvited = [], ...others } = state.invited;
      const riders = alreadyInvited.filter((id) => id !== riderId);
      const latest = Object.entries(others).slice(1 - MAX_EVENTS);
      return {
        ...state,
        invited: Object.fromEntries([...latest, [eventId, isInvited ? [...riders, riderId] : riders]]),
      };
    }
    default:
      return state;
  }
}

export function useToggleSelectorVisible() {
  const dispatch = useAppDispatch();
  return (isVisible = true) => {
    dispatch(actionCreators.toggle(isVisible));
  };
}
