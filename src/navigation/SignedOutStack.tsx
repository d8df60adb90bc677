/** The screens of a visitor. */
export function SignedOutStack() {
  throw new Error('SignedOutStack is still being built');
}
