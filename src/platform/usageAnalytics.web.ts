import { deployment } from './deployment';
import type { UsageAnalytics } from './usageAnalytics';

/** Events are collected for this long and sent in one request. */
const BATCH_MS = 1_000;

let userId: string | null = null;
let pending: object[] = [];

function log(name: string, parameters: Readonly<Record<string, unknown>> = {}): void {
  if (pending.length === 0) setTimeout(send, BATCH_MS);
  pending.push({ name, parameters, userId });
}

function send(): void {
  const body = JSON.stringify(pending);
  pending = [];
  const headers = { 'Content-Type': 'application/json' };
  fetch(`${deployment.localServices}/google-analytics.com/events`, { method: 'POST', headers, body }).catch(
    () => {
      // Lost events don't matter in development.
    },
  );
}

/** Sends the events to the local services, which keep them for inspection. */
export const usageAnalytics: UsageAnalytics = {
  logEvent: log,
  logScreenView: (screenName, screenClass) =>
    log('screen_view', { screen_name: screenName, screen_class: screenClass }),
  setUserId(id) {
    userId = id;
  },
  setUserProperty: (name, value) => log('user_properties', { [name]: value }),
  setUserProperties: (properties) => log('user_properties', properties),
};
