/*
 * Shows notifications through the browser's own API and keeps the badge count in the page's title,
 * which is its only store. Clicks on any notification reach the `onTap` subscribers through one
 * shared set of listeners.
 */
import { browserTab } from './browserTab';
import { createListeners } from './listeners';
import type { LocalNotifications } from './localNotifications';

const displayed = new Set<Notification>();
const taps = createListeners<[data: Readonly<Record<string, string>>]>();

/** The badge is a number in front of the page's title, as in "(2) Brumo". */
const BADGE = /^\((\d+)\) /;

/**
 * A title without the prefix counts as 0.
 */
const getBadgeCount = () => Number(BADGE.exec(browserTab().document.title)?.[1] ?? 0);

function setBadgeCount(count: number): void {
  const { document } = browserTab();
  // The old prefix goes first, or "(2) Brumo" would become "(3) (2) Brumo".
  const title = document.title.replace(BADGE, '');
  document.title = count > 0 ? `(${count}) ${title}` : title;
}

export const localNotifications: LocalNotifications = {
  async createChannel() {},
  async display({ title, body, data = {} }) {
    // As on phones, nothing is shown without the permission.
    if (!('Notification' in window) || Notification.permission !== 'granted') return;
    const notification = new Notification(title, { body });
    displayed.add(notification);
    notification.onclose = () => displayed.delete(notification);
    notification.onclick = () => {
      browserTab().focus();
      notification.close();
      taps.notify(data);
    };
  },
  async cancelAllDisplayed() {
    // Closing leads to `onclose`, which takes the notification out of the set.
    for (const notification of displayed) notification.close();
  },
  onTap: taps.subscribe,
  getBadgeCount: async () => getBadgeCount(),
  setBadgeCount: async (count) => setBadgeCount(count),
  // Reading and writing happen without a pause between them, so simultaneous calls need no queue.
  incrementBadgeCount: async () => setBadgeCount(getBadgeCount() + 1),
};
