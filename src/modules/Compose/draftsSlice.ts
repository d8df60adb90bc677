import type { UnknownAction } from '@reduxjs/toolkit';
import type { Composition } from './composition';

declare module '@/store/state' {
  interface RootState {
    readonly drafts: DraftsState;
  }
}

/** By rider and composer. They stay on the device until they are posted or put aside, or the rider signs out. */
export type DraftsState = Readonly<Record<string, Draft>>;

export interface Draft {
  /** The text that the rider began with. An edited post may have another one by now, which no draft may undo. */
  readonly basis: string;
  readonly composition: Composition;
}

export const actionTypeKeys = { KEEP_DRAFT: 'drafts/KEEP_DRAFT', DROP_DRAFT: 'drafts/DROP_DRAFT' } as const;

export const actionCreators = {
  keepDraft: (key: string, draft: Draft) => ({ type: actionTypeKeys.KEEP_DRAFT, key, draft }),
  dropDraft: (key: string) => ({ type: actionTypeKeys.DROP_DRAFT, key }),
};

type DraftAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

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
