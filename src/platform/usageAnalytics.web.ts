import { deployment } from './deployment';
import type { UsageAnalytics } from './usageAnalytics';

/** Events wait for each other this long, so that there is at most one request in that time. */
const BATCH_MS = 1_000;

let userId: string | null = null;
let waiting: object[] = [];

function log(name: string, parameters: Readonly<Record<string, unknown>> = {}): void {
  if (waiting.length === 0) setTimeout(send, BATCH_MS);
  waiting.push({ name, parameters, userId });
}

function send(): void {
  const body = JSON.stringify(waiting);
  waiting = [];
  const headers = { 'Content-Type': 'application/json' };
  fetch(`${deployment.localServices}/google-analytics.com/events`, { method: 'POST', headers, body }).catch(
    () => {
      // What the local services do not hear is not worth a second try.
    },
  );
}

/** Tells the local services, which keep what they hear for whoever wants to look. */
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
