import { SessionEnded } from '@/core/sessionEnded';
import { getErrorMessage, getServerMessage, isOffline } from './getErrorMessage';

declare module '@/store/state' {
  interface RootState {
    readonly notificationBar: NotificationBarState;
  }
}

export interface NotificationBarState {
  /** The bar is sliding out; its texts are cleared once it is gone. */
  readonly clearing: boolean;
  readonly errorMessage?: string;
  readonly successMessage: string;
  /** Counts the texts, so that the same text twice in a row is shown twice. */
  readonly textCount: number;
  readonly isImgUploading: boolean;
  /** The picture that is being uploaded: a path on this device, or an address. */
  readonly thumbnail: string;
  /** The text during the upload, unless it is the usual one for pictures. */
  readonly uploadText?: string;
  readonly progress: UploadProgress;
}

export interface UploadProgress {
  /** Percent. */
  readonly current: number;
  readonly total: number;
}

export const notificationBarTypeKeys = {
  ADD_ERROR: 'notificationBar/ADD_ERROR',
  ADD_SUCCESS: 'notificationBar/ADD_SUCCESS',
  FLAG_FOR_CLEAR: 'notificationBar/FLAG_FOR_CLEAR',
  CLEAR_ERROR: 'notificationBar/CLEAR_ERROR',
  CLEAR_SUCCESS: 'notificationBar/CLEAR_SUCCESS',
  SET_IMAGE_UPLOADING_FLAG: 'notificationBar/SET_IMAGE_UPLOADING_FLAG',
  SET_PROGRESS: 'notificationBar/SET_PROGRESS',
  CLEAR_UPLOADING_FLAG: 'notificationBar/CLEAR_UPLOADING_FLAG',
} as const;
const keys = notificationBarTypeKeys;

export const actionCreators = {
  /**
   * Shows a text or an error. For an error, the server's message comes first, then `fallbackMessage`, then the text
   * from `getErrorMessage`. Without a connection, the bar always says so.
   */
  addError: (error: unknown, fallbackMessage?: string) => ({ type: keys.ADD_ERROR, error, fallbackMessage }),
  addSuccessMessage: (success: string) => ({ type: keys.ADD_SUCCESS, success }),
  /** Lets the bar slide out; the bar itself clears its texts afterwards. */
  flagForClear: () => ({ type: keys.FLAG_FOR_CLEAR }),
  clearErrors: () => ({ type: keys.CLEAR_ERROR }),
  clearSuccess: () => ({ type: keys.CLEAR_SUCCESS }),
  clearImgUploading: () => ({ type: keys.CLEAR_UPLOADING_FLAG }),
  /** An upload begins. A video has no thumbnail. */
  setImgUploading: (thumbnail?: string, uploadText?: string) => ({
    type: keys.SET_IMAGE_UPLOADING_FLAG,
    payload: { thumbnail, uploadText },
  }),
  setProgressPercentage: (current: number, thumbnail?: string) => ({
    type: keys.SET_PROGRESS,
    payload: { progress: { current, total: 100 }, thumbnail },
  }),
};

type NotificationBarAction =
  | ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>
  | { type: keyof typeof textsByProfileAction };

const noUpload = {
  isImgUploading: false,
  thumbnail: '',
  uploadText: undefined,
  progress: { current: 0, total: 100 },
};

const initialState: NotificationBarState = {
  clearing: false,
  errorMessage: '',
  successMessage: '',
  textCount: 0,
  ...noUpload,
};

/** The texts for unused actions of the own profile. They are not in the catalogues, so they are always English. */
const textsByProfileAction = {
  'profile/SAVE_PROFILE_SUCCESS': { successMessage: 'Profile saved 👍' },
  'profile/SET_PROFILE_PICTURE_SUCCESS': {
    successMessage:
      'Your profile picture has been updated. It will take time for the new image to update everywhere',
  },
  'profile/SAVE_BIKE_SUCCESS': { successMessage: 'Bike saved 👍' },
  'profile/DELETE_BIKE_SUCCESS': { successMessage: 'Bike deleted 👍' },
  'profile/TOGGLE_MARKETING_RESET': {
    errorMessage: 'Unable to update email preferences at this time.  Please try again.',
  },
} as const satisfies Record<string, Partial<NotificationBarState>>;

export function notificationBarReducer(
  state = initialState,
  action: NotificationBarAction,
): NotificationBarState {
  switch (action.type) {
    case keys.ADD_ERROR: {
      if (action.error instanceof SessionEnded) return state;
      const errorMessage =
        getServerMessage(action.error) ??
        (isOffline(action.error) ? undefined : action.fallbackMessage) ??
        getErrorMessage(action.error);
      // An error without a text only removes the last one.
      if (!errorMessage) return notificationBarReducer(state, actionCreators.clearErrors());
      // The last success message may be about the very thing that has failed.
      return withText(state, { successMessage: '', errorMessage });
    }
    case keys.ADD_SUCCESS:
      return withText(state, { successMessage: action.success });
    case keys.FLAG_FOR_CLEAR:
      return { ...state, clearing: true };
    case keys.CLEAR_ERROR:
      // A success message that is sliding out continues to do so.
      return { ...state, clearing: state.clearing && state.successMessage !== '', errorMessage: '' };
    case keys.CLEAR_SUCCESS:
      return { ...state, clearing: false, successMessage: '' };
    case keys.SET_IMAGE_UPLOADING_FLAG:
      return {
        ...state,
        ...noUpload,
        isImgUploading: true,
        thumbnail: action.payload?.thumbnail ?? '',
        uploadText: action.payload?.uploadText,
      };
    case keys.SET_PROGRESS:
      return {
        ...state,
        progress: { ...state.progress, ...action.payload.progress },
        thumbnail: action.payload.thumbnail ?? state.thumbnail,
      };
    case keys.CLEAR_UPLOADING_FLAG:
      return {
        ...state,
        ...noUpload,
        clearing: state.clearing && (state.successMessage !== '' || state.errorMessage !== ''),
      };
    default:
      return action.type in textsByProfileAction ? withText(state, textsByProfileAction[action.type]) : state;
  }
}

/** While the last text slides out, a new one brings the bar back. */
const withText = (
  state: NotificationBarState,
  text: Partial<NotificationBarState>,
): NotificationBarState => ({
  ...state,
  ...text,
  clearing: false,
  textCount: state.textCount + 1,
});
