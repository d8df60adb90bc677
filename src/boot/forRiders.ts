/** What only signed-in riders need, in one piece that is loaded for them: a visitor's first screen doesn't wait for it. */
export { registerDevice } from './registerDevice';
export { SignedIn } from './SignedIn';
