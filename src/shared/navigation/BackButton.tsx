/** The way back in headers and full pages: a screen back, unless told otherwise. */
export function BackButton(_: { onPress?: () => void }) {
  throw new Error('BackButton is still being built');
}
