/**
 * Remembers for each picture URL when caching it last failed. The action carries only the URL, the
 * reducer adds the time, and other actions leave the state untouched.
 */
declare module '@/store/state' {
  interface RootState {
    readonly images: ImagesState;
  }
}

interface ImagesState {
  /** By URL: when the last attempt to cache the picture failed, in milliseconds since 1970. */
  readonly errors: Readonly<Record<string, number>>;
}

export enum imageTypeKeys {
  CACHE_ERROR = 'images/CACHE_ERROR',
}

export const actionCreators = {
  cacheError: (url: string) => ({ type: imageTypeKeys.CACHE_ERROR, payload: { url } }) as const,
};

type ImageAction = ReturnType<typeof actionCreators.cacheError>;

const initialState: ImagesState = { errors: {} };

export function imageReducer(state: ImagesState = initialState, action: ImageAction): ImagesState {
  if (action.type !== imageTypeKeys.CACHE_ERROR) return state;
  // The clock is read while reducing, and a further failure of the same URL replaces the earlier
  // time.
  return { errors: { ...state.errors, [action.payload.url]: Date.now() } };
}
