import type { UnknownAction } from '@reduxjs/toolkit';
import { useAppDispatch } from '@/store/hooks';

declare module '@/store/state' {
  interface RootState {
    readonly events: EventsState;
  }
}

export interface EventsState {
  /** The rider is choosing the place of a new event on the events map. */
  readonly isVisible: boolean;
}

const initialState: EventsState = { isVisible: false };

export const eventActionTypeKeys = {
  TOGGLE_IS_SELECTOR_VISIBLE: 'event/TOGGLE_IS_SELECTOR_VISIBLE',
} as const;

export const actionCreators = {
  toggle: (isVisible: boolean) => ({
    type: eventActionTypeKeys.TOGGLE_IS_SELECTOR_VISIBLE,
    payload: { isVisible },
  }),
};

type EventsAction = ReturnType<typeof actionCreators.toggle>;

export function eventsReducer(state: EventsState = initialState, unknown: UnknownAction): EventsState {
  const action = unknown as EventsAction;
  return action.type === eventActionTypeKeys.TOGGLE_IS_SELECTOR_VISIBLE
    ? { isVisible: action.payload.isVisible }
    : state;
}

export function useToggleSelectorVisible() {
  const dispatch = useAppDispatch();
  return (isVisible = true) => {
    dispatch(actionCreators.toggle(isVisible));
  };
}
