import type { Breadcrumb as SentryBreadcrumb } from '@sentry/react-native';

export interface Breadcrumb {
  readonly message: string;
  readonly category?: string;
  readonly level?: 'debug' | 'info' | 'warning' | 'error';
  readonly data?: Readonly<Record<string, unknown>>;
}

export interface ReportDetails {
  /** Failures with the same fingerprint are counted as one. */
  readonly fingerprint?: readonly string[];
  readonly extras?: Readonly<Record<string, unknown>>;
  readonly tags?: Readonly<Record<string, string>>;
}

/** Tells the developers of failures. Nothing here ever throws; before `init`, and without an address, nothing is sent. */
export interface CrashReports {
  init(address: string): void;
  /** What happened before a failure helps to understand it. */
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
 * For the package's native part; its types leave it out. On iOS that would note each request a second time, with the
 * query, and send it past `beforeBreadcrumb`.
 */
const nativeOptions = { enableNetworkBreadcrumbs: false };

export const crashReports: CrashReports = {
  init: (address) =>
    quietly(() => {
      if (!address) return;
      sentry = require('@sentry/react-native') as Sentry;
      sentry.init({ dsn: address, beforeBreadcrumb: withoutQuery, ...nativeOptions });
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

/** What reports failures must not cause another one. */
function quietly(report: () => void): void {
  try {
    report();
  } catch {
    // There is nobody left to tell.
  }
}

/** The package notes each request by itself, with its whole address. Queries hold keys and signatures. */
function withoutQuery(breadcrumb: SentryBreadcrumb): SentryBreadcrumb {
  const url: unknown = breadcrumb.data?.url;
  if (typeof url !== 'string') return breadcrumb;
  return { ...breadcrumb, data: { ...breadcrumb.data, url: url.replace(/[?#].*/, '') } };
}
