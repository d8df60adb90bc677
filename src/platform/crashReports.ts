import type { ReactNativeOptions, Breadcrumb as SentryBreadcrumb } from '@sentry/react-native';
import { redactUrls } from './redactUrls';

interface Breadcrumb {
  readonly message: string;
  readonly category?: string;
  readonly level?: 'debug' | 'info' | 'warning' | 'error';
  readonly data?: Readonly<Record<string, unknown>>;
}

interface ReportDetails {
  /** Failures with the same fingerprint are counted as one. */
  readonly fingerprint?: readonly string[];
  readonly extras?: Readonly<Record<string, unknown>>;
  readonly tags?: Readonly<Record<string, string>>;
}

/**
 * Sends crash reports to the developers. Never throws. Sends nothing before `init`, or without an address.
 */
export interface CrashReports {
  init(dsn: string): void;
  /** Records an event that is sent along with the next report. */
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  /** Sent along with every later report. */
  setContext(name: string, context: Readonly<Record<string, unknown>> | null): void;
  setUser(user: Readonly<{ id: string } & Record<string, unknown>> | null): void;
  captureException(error: unknown, details?: ReportDetails): void;
}

type Sentry = typeof import('@sentry/react-native');

/** Loaded by `init`, since local builds and tests send no reports and can do without the large package. */
let sentry: Sentry | undefined;

/**
 * Options of the native SDK that the published types leave out. On iOS it would record each request a second time, with
 * its query, and the title of each screen, which may be another rider's name: neither passes `beforeBreadcrumb`.
 */
const nativeOptions = { enableNetworkBreadcrumbs: false, enableAutoBreadcrumbTracking: false };

export const crashReports: CrashReports = {
  init: (dsn) =>
    quietly(() => {
      if (!dsn) return;
      sentry = require('@sentry/react-native') as Sentry;
      sentry.init({ dsn, beforeBreadcrumb, beforeSend, ...nativeOptions });
    }),
  addBreadcrumb: ({ data, ...breadcrumb }) =>
    quietly(() => sentry?.addBreadcrumb({ ...breadcrumb, data: { ...data } })),
  setContext: (name, context) => quietly(() => sentry?.setContext(name, context && { ...context })),
  setUser: (user) => quietly(() => sentry?.setUser(user)),
  captureException: (error, { fingerprint, extras, tags } = {}) =>
    quietly(() =>
      sentry?.captureException(error, {
        ...(fingerprint && { fingerprint: [...fingerprint] }),
        extra: { ...extras },
        tags: { ...tags },
      }),
    ),
};

/** A failure in the crash reporter must not cause another one. */
function quietly(report: () => void): void {
  try {
    report();
  } catch {
    // Nothing can report this.
  }
}

/**
 * The SDK records each request with its whole address, and whatever packages write to the console, such as errors with
 * the server's responses.
 */
function beforeBreadcrumb(breadcrumb: SentryBreadcrumb): SentryBreadcrumb | null {
  const { category, message, data } = breadcrumb;
  if (category === 'console') return null;
  const redact = (value: unknown) => (typeof value === 'string' ? redactUrls(value) : value);
  return {
    ...breadcrumb,
    message: message && redactUrls(message),
    data: data && Object.fromEntries(Object.entries(data).map(([name, value]) => [name, redact(value)])),
  };
}

/**
 * For errors that nothing has caught: the SDK reports them by itself. If the thrown value is no `Error`, it adds the
 * whole value.
 */
const beforeSend: ReactNativeOptions['beforeSend'] = (event) => {
  delete event.extra?.__serialized__;
  for (const exception of event.exception?.values ?? []) {
    exception.value = exception.value && redactUrls(exception.value);
  }
  return event;
};
