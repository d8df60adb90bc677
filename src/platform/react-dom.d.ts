declare module 'react-dom' {
  /** Renders the state updates of `change` before it returns. */
  export function flushSync(change: () => void): void;
}
