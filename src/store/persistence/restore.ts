/*
 * Carries stored slices into the state: `restore` wraps them in an action, and `restorable` wraps
 * a reducer so that it lays their fields over the current slices. Slices that the action does not
 * name pass through unchanged.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '@/store/state';
import { replaceNulls } from '../replaceNulls';
import type { SliceFields } from './entries';

export const RESTORE = 'persistence/RESTORE';

type StoredSlices = { readonly [Name in keyof RootState]?: SliceFields };

export const restore = (slices: StoredSlices, isFromOtherTab = false) =>
  ({ type: RESTORE, slices, isFromOtherTab }) as const;

/** Makes a reducer handle `RESTORE`: the stored fields replace those of the slice. */
export function restorable<Preloaded>(
  reducer: Reducer<RootState, UnknownAction, Preloaded>,
): Reducer<RootState, UnknownAction, Preloaded> {
  return (state, action) => {
    // The wrapped reducer runs first even for `RESTORE`, so `current` supplies the fields that
    // were not stored and the defaults for stored nulls.
    const current = reducer(state, action);
    if (action.type !== RESTORE) return current;
    const { slices } = action as ReturnType<typeof restore>;
    const merged = Object.entries(slices).map(([name, fields]) => {
      const slice = current[name as keyof RootState] as object;
      return [name, { ...slice, ...replaceNulls(fields, slice) }];
    });
    return { ...current, ...Object.fromEntries(merged) };
  };
}
