import type { CrashReports } from './crashReports';

/** Nobody collects reports from browsers: whoever looks for a fault there has the console open. */
export const crashReports: CrashReports = {
  init() {},
  addBreadcrumb: ({ message, data = '' }) => console.debug(message, data),
  setContext: (name, context) => console.debug(name, context),
  setUser() {},
  captureException: (error, { extras = '' } = {}) => console.error(error, extras),
};
