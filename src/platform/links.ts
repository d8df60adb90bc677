import { Linking } from 'react-native';
import { appState } from './appState';

/**
 * iOS may launch the application in the background, and a link may then bring it to the front. That link comes before
 * any screen listens, and `getInitialURL` doesn't know it. So `src/index.ts` imports this file.
 */
let earlyLink: string | null = null;
const earlyLinks =
  appState.current() === 'background'
    ? Linking.addEventListener('url', ({ url }) => {
        earlyLink = url;
      })
    : undefined;

/**
 * Opens a web page, a new e-mail or whatever else the URL stands for. Rejects when no application can open
 * it.
 */
export async function openURL(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The deep link that launched the application or first brought it to the front, if any. */
export async function getInitialLink(): Promise<string | null> {
  earlyLinks?.remove();
  const url = (await Linking.getInitialURL()) ?? earlyLink;
  return url !== null && isDeepLink(url) ? url : null;
}

/**
 * Called for each deep link that is opened while the application runs. Returns the unsubscribe function.
 */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (isDeepLink(url)) listener(url);
  });
  return () => subscription.remove();
}

/**
 * The system also passes on links that `branch` reports, and the redirects of sign-in pages. Those contain
 * tokens, which must not be logged as an unknown link.
 */
function isDeepLink(url: string): boolean {
  const isBranch = /^https:\/\/[^/?#]+\.app\.link\b|[?&]link_click_id=/.test(url);
  return /^(brumo|https):\/\//.test(url) && !isBranch;
}
