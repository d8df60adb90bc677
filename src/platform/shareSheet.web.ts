import { openShareDialog, type ShareAnswer } from './dialogs/ShareDialog';
import { openURL } from './links';
import type * as ShareSheet from './shareSheet';

export const share: typeof ShareSheet.share = async ({ title, message, url }) => {
  const text = [message, url].filter(Boolean).join(' ');
  const answer =
    (await shareBySystem({ title, text: message, url })) ??
    (await openShareDialog({ title, message: message ?? url }, [
      { text: 'copyLink', doneText: 'copied', run: () => copyText(url ?? text) },
      { text: 'email', run: () => openURL(`mailto:?${query({ subject: title, body: text })}`) },
      // This is the only form that both iOS and Android accept.
      { text: 'textMessage', run: () => openURL(`sms:?&${query({ body: text })}`) },
    ]));
  return answer === 'shared' ? { target: '' } : undefined;
};

/** Opens the system's share sheet in browsers on phones. Resolves with undefined where there is none. */
async function shareBySystem(data: ShareData): Promise<ShareAnswer | undefined> {
  const onPhone = matchMedia('(pointer: coarse)').matches;
  if (!onPhone || !navigator.canShare?.(data)) return undefined;
  try {
    await navigator.share(data);
    return 'shared';
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    // The browser only opens the sheet shortly after a tap, and creating the link took too long.
    if (error instanceof DOMException && error.name === 'NotAllowedError') return undefined;
    throw error;
  }
}

async function copyText(text: string): Promise<void> {
  if (navigator.clipboard) return navigator.clipboard.writeText(text);

  // Without HTTPS there is no clipboard API, and only selected text can be copied.
  const element = document.createElement('span');
  element.textContent = text;
  document.body.append(element);
  getSelection()?.selectAllChildren(element);
  const copied = document.execCommand('copy');
  element.remove();
  if (!copied) throw new Error('The browser refused to copy.');
}

/** URLSearchParams would write spaces as "+", which mail and message applications show as plus signs. */
function query(fields: Record<string, string | undefined>): string {
  return Object.entries(fields)
    .flatMap(([name, value]) => (value ? `${name}=${encodeURIComponent(value)}` : []))
    .join('&');
}
