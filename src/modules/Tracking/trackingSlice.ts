import { useAppDispatch } from '@/store/hooks';

declare module '@/store/state' {
  interface RootState {
    readonly tracking: TrackingState;
  }
}

export enum TrackingStatus {
  /** No ride is being recorded. */
  NONE = 'NONE',
  PAUSED = 'PAUSED',
  TRACKING = 'TRACKING',
  /** The ride has paused by itself because the bike has stopped. */
  AUTO_PAUSED = 'AUTO_PAUSED',
}

/** Also during an automatic pause, which ends with the next position. */
export const isRecording = (status: TrackingStatus): boolean =>
  status === TrackingStatus.TRACKING || status === TrackingStatus.AUTO_PAUSED;

/** The status of the current ride, for screens outside of tracking. */
export interface TrackingState {
  readonly status: TrackingStatus;
  /** Whether the tracking screen covers all others. */
  readonly isVisible: boolean;
}

const initialState: TrackingState = { status: TrackingStatus.NONE, isVisible: false };

export const trackingActionTypeKeys = {
  TOGGLE_IS_VISIBLE: 'map/TOGGLE_IS_VISIBLE',
  SET_TRACKING_STATUS: 'map/SET_TRACKING_STATUS',
} as const;

export const actionCreators = {
  toggle: (isVisible: boolean) => ({
    type: trackingActionTypeKeys.TOGGLE_IS_VISIBLE,
    payload: { isVisible },
  }),
  toggleTracking: (status: TrackingStatus) => ({
    type: trackingActionTypeKeys.SET_TRACKING_STATUS,
    payload: { status },
  }),
};

type TrackingAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function trackingReducer(state: TrackingState = initialState, action: TrackingAction): TrackingState {
  switch (action.type) {
    case trackingActionTypeKeys.TOGGLE_IS_VISIBLE:
    case trackingActionTypeKeys.SET_TRACKING_STATUS:
      return { ...state, ...action.payload };
    default:
      return state;
  }
}

export function useToggleTrackingMap() {
  const dispatch = useAppDispatch();
  return (visible = true) => {
    dispatch(actionCreators.toggle(visible));
  };
}
