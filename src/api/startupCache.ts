import { logger } from '@/core/logger';
import { type HttpRequest, type HttpResponse, http } from './http';
import { currentRider } from './sessionConnection';

const STARTUP_MS = 6_500;

/** Keeps back what can wait until the application has settled after its start. */
class StartupCache {
  /** What waits for the end of the start-up; nothing waits once it is over. */
  private afterObservers: (() => void)[] | null = [];

  /** Resolves when the start-up is over and everything that waited for that has begun. */
  async startup(): Promise<void> {
    await new Promise((done) => setTimeout(done, STARTUP_MS));
    const observers = this.afterObservers ?? [];
    this.afterObservers = null;
    for (const observer of observers) run(observer);
  }

  /**
   * Runs `callback` once: when the start-up is over, or now if it is. It belongs to the signed-in rider, and is dropped with
   * their session: the server may refuse that during the start-up.
   */
  registerForAfterStartup(callback: () => void): void {
    const rider = currentRider();
    const observer = () => {
      if (rider && rider === currentRider()) callback();
    };
    if (this.afterObservers) this.afterObservers.push(observer);
    else run(observer);
  }

  /** Sends what screens read while the application starts. */
  hit<Answer>(request: HttpRequest): Promise<HttpResponse<Answer>> {
    return http.request<Answer>(request);
  }
}

export const startupCache = new StartupCache();

/** One that fails must not hold up the others. */
function run(observer: () => void): void {
  try {
    observer();
  } catch (error) {
    logger.tag('startup-cache').error(error);
  }
}
