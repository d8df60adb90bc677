/** Gives what opens the application's own page in the phone's store. It fails where there is none. */
export function useNavigateToAppStore(): () => Promise<void> {
  throw new Error('useNavigateToAppStore is still being built');
}
