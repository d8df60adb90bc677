/** What navigation opens. */
export { ComposeScreen } from './ComposeScreen';
