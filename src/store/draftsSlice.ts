import type { UnknownAction } from '@reduxjs/toolkit';

declare module '@/store/state' {
  interface RootState {
    readonly drafts: DraftsState;
  }
}

/** By rider and form. They stay on the device until they are saved or put aside, or the rider signs out. */
export type DraftsState = Readonly<Record<string, Draft>>;

export interface Draft<Form = unknown> {
  /** What the rider began with: what is edited may be another one by now. */
  readonly basis: Form;
  readonly form: Form;
}

export const actionTypeKeys = { KEEP_DRAFT: 'drafts/KEEP_DRAFT', DROP_DRAFT: 'drafts/DROP_DRAFT' } as const;

export const actionCreators = {
  keepDraft: (key: string, draft: Draft) => ({ type: actionTypeKeys.KEEP_DRAFT, key, draft }),
  dropDraft: (key: string) => ({ type: actionTypeKeys.DROP_DRAFT, key }),
};

type DraftAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export const draftKey = (riderId: string, form: string) => `${riderId}/${form}`;

export function draftsReducer(state: DraftsState = {}, unknown: UnknownAction): DraftsState {
  const action = unknown as DraftAction;
  switch (action.type) {
    case actionTypeKeys.KEEP_DRAFT:
      return { ...state, [action.key]: action.draft };
    case actionTypeKeys.DROP_DRAFT: {
      const { [action.key]: dropped, ...others } = state;
      return dropped ? others : state;
    }
    default:
      return state;
  }
}
