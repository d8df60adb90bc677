/** What runs around the screens: keeps the session alive and shows the signed-in or the signed-out navigator. */
export function Boot() {
  throw new Error('Boot is still being built');
}
