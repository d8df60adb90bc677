import type { CrashReports } from './crashReports';

/** The browser build is for development: errors go to the console. */
export const crashReports: CrashReports = {
  init() {},
  addBreadcrumb: ({ message, data = '' }) => console.debug(message, data),
  setContext: (name, context) => console.debug(name, context),
  setUser() {},
  captureException: (error, { extras = '' } = {}) => console.error(error, extras),
};
