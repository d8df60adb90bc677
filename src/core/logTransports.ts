import { crashReports } from '@/platform/crashReports';
import { cleanError } from './cleanError';

export type Level = 'log' | 'info' | 'debug' | 'warn' | 'error';

/** Sends log messages to one destination. It must never throw: what it cannot deliver is dropped. */
export interface Transport {
  log(level: Level, message: unknown, tag?: string): void;
}

/** For development. */
export class ConsoleTransport implements Transport {
  log(level: Level, message: unknown, tag?: string): void {
    const error = cleanError(message);
    const { status, path, serverError } = error;
    const text = typeof message === 'object' ? String(error) : error.message;
    const request = [status, path, serverError].filter((part) => part !== undefined).join(' ');
    console[level]([tag && `[${tag}]`, text, request && `(${request})`].filter(Boolean).join(' '));
  }
}

/** Errors become reports; everything else is sent along with the next report. */
export class SentryTransport implements Transport {
  constructor({ SENTRY_KEY }: { readonly SENTRY_KEY: string }) {
    crashReports.init(SENTRY_KEY);
  }

  log(level: Level, message: unknown, tag?: string): void {
    const error = cleanError(message);
    const { status, path, serverError } = error;
    const details = { status, path, serverError };
    if (level === 'error') {
      crashReports.captureException(error, { extras: details, ...(tag && { tags: { tag } }) });
    } else {
      crashReports.addBreadcrumb({
        message: error.message,
        category: tag ?? 'log',
        level: BREADCRUMB_LEVELS[level],
        data: details,
      });
    }
  }
}

const BREADCRUMB_LEVELS = { log: 'info', info: 'info', debug: 'debug', warn: 'warning' } as const;
