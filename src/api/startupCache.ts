import { logger } from '@/core/logger';
import { delay } from '@/platform/delay';
import { type HttpRequest, type HttpResponse, http } from './http';
import { getSessionRiderId } from './sessionConnection';

const STARTUP_MS = 6_500;

/** Delays what is not urgent until the start-up is over. */
class StartupCache {
  /** The callbacks that wait for the end of the start-up; `null` once it is over. */
  private afterObservers: (() => void)[] | null = [];

  /** Resolves when the start-up is over and all waiting callbacks have been called. */
  async startup(): Promise<void> {
    await delay(STARTUP_MS);
    const observers = this.afterObservers ?? [];
    this.afterObservers = null;
    for (const observer of observers) runSafely(observer);
  }

  /**
   * Runs `callback` when the start-up is over, or now if it is. It is dropped when its rider has signed out by then:
   * the server may refuse their session during the start-up.
   */
  registerForAfterStartup(callback: () => void): void {
    const rider = getSessionRiderId();
    const observer = () => {
      if (rider && rider === getSessionRiderId()) callback();
    };
    if (this.afterObservers) this.afterObservers.push(observer);
    else runSafely(observer);
  }

  /** Sends what screens read while the application starts. */
  hit<Data>(request: HttpRequest): Promise<HttpResponse<Data>> {
    return http.request<Data>(request);
  }
}

export const startupCache = new StartupCache();

/** A callback that throws must not stop the others. */
function runSafely(observer: () => void): void {
  try {
    observer();
  } catch (error) {
    logger.tag('startup-cache').error(error);
  }
}
