import { AuthActionTypeKeys, type actionCreators as session } from './auth/authSlice';
import { RESTORE, type restore } from './persistence/restore';

declare module '@/store/state' {
  interface RootState {
    readonly drafts: DraftsState;
  }
}

/** Drafts by rider and form. They stay on the device, also after a logout, until they are saved or discarded. */
type DraftsState = Readonly<Record<string, Draft>>;

export interface Draft<Form = unknown> {
  /** What the form showed when the rider began: the record may have changed since. */
  readonly basis: Form;
  readonly form: Form;
}

export const actionTypeKeys = {
  SAVE_DRAFT: 'drafts/SAVE_DRAFT',
  DELETE_DRAFT: 'drafts/DELETE_DRAFT',
} as const;

export const actionCreators = {
  saveDraft: (key: string, draft: Draft) => ({ type: actionTypeKeys.SAVE_DRAFT, key, draft }),
  deleteDraft: (key: string) => ({ type: actionTypeKeys.DELETE_DRAFT, key }),
};

type DraftAction =
  | ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>
  | ReturnType<typeof session.deleteAccountSuccess>
  | ReturnType<typeof restore>;

export const draftKey = (riderId: string, form: string) => `${riderId}/${form}`;

export function draftsReducer(state: DraftsState = {}, action: DraftAction): DraftsState {
  switch (action.type) {
    case actionTypeKeys.SAVE_DRAFT:
      return { ...state, [action.key]: action.draft };
    case actionTypeKeys.DELETE_DRAFT: {
      const { [action.key]: deleted, ...others } = state;
      return deleted ? others : state;
    }
    case RESTORE:
      // Another tab of the browser may have deleted some. The stored ones are added afterwards.
      return action.isFromOtherTab && action.slices.drafts ? {} : state;
    case AuthActionTypeKeys.DELETE_MY_ACCOUNT_SUCCESS: {
      // The drafts of other riders stay.
      const own = draftKey(action.payload.riderId, '');
      return Object.fromEntries(Object.entries(state).filter(([key]) => !key.startsWith(own)));
    }
    default:
      return state;
  }
}
