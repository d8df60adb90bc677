import { Analytics, deviceInformation, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { crashReports } from '@/platform/crashReports';

/** Logs why a link could not be shared. `attempt` describes what was to be shared; `parameters` go to the analytics. */
export function logShareFailure(error: unknown, attempt: string, parameters: object): void {
  const message = error instanceof Error ? error.message : String(error);
  Analytics.logEvent(Prefixes.SHARE)
    .error()
    .sendWithParameters({ ...parameters, error: message });
  crashReports.addBreadcrumb({ message: `${attempt}: ${message}`, data: deviceInformation });
  logger.error(error);
}
