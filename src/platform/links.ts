import { Linking } from 'react-native';

/** Opens a web page, a new mail or whatever else the address stands for. Rejects when nothing here can. */
export async function openURL(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The link that started the application, if one did. */
export async function getInitialLink(): Promise<string | null> {
  const url = await Linking.getInitialURL();
  return url !== null && isOurs(url) ? url : null;
}

/** Hears of links that are opened while the application runs. Returns what ends the listening. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (isOurs(url)) listener(url);
  });
  return () => subscription.remove();
}

/**
 * The system also hands over links that `branch` reports, and the answers of sign-in pages, which carry tokens
 * and must not end up in a log as an unknown link.
 */
function isOurs(url: string): boolean {
  const isBranch = /^https:\/\/[^/?#]+\.app\.link\b|[?&]link_click_id=/.test(url);
  return /^(brumo|https):\/\//.test(url) && !isBranch;
}
