import type { PostType } from '@/model/entities';

declare module '@/store/state' {
  interface RootState {
    readonly optimistic: OptimisticState;
  }
}

/**
 * The posts that were just written on this device, newest first. Lists show them before the server's pages contain
 * them.
 */
type OptimisticState = Readonly<Partial<Record<PostType, readonly string[]>>>;

export const actionTypeKeys = { ADD_OPTIMISTIC: 'optimistic/ADD_OPTIMISTIC' } as const;

export const actionCreators = {
  addOptimistic: (type: PostType, value: string) => ({
    type: actionTypeKeys.ADD_OPTIMISTIC,
    payload: { value, type },
  }),
};

type OptimisticAction = ReturnType<typeof actionCreators.addOptimistic>;

export function optimistic(state: OptimisticState = {}, action: OptimisticAction): OptimisticState {
  if (action.type !== actionTypeKeys.ADD_OPTIMISTIC || !action.payload?.type) return state;
  const { type, value } = action.payload;
  const ids = state[type] ?? [];
  return { ...state, [type]: ids.includes(value) ? ids : [value, ...ids] };
}
