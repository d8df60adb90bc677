import { configService } from './config/configService';
import { ConsoleTransport, type Level, SentryTransport, type Transport } from './logTransports';
import { SessionEnded } from './sessionEnded';

/** Tags that several files use. */
export const tags = { garage: 'garage', tracking: 'tracking' } as const;

export class Logger {
  private readonly transports: readonly Transport[];
  private tagContext: string | undefined;

  constructor({ transports }: { readonly transports: readonly Transport[] }) {
    this.transports = transports;
  }

  /** Marks the next message: `logger.tag(tags.garage).error(error)`. */
  tag(context: string | undefined): this {
    this.tagContext = context;
    return this;
  }

  // Bound to the logger, so that each can be passed on as it is: `.catch(logger.error)`. What runs before the first
  // screen writes `(error) => logger.error(error)`: on phones, the first use of `logger` loads the crash reports, which
  // are large.
  readonly log = (message: unknown): void => this.send('log', message);
  readonly info = (message: unknown): void => this.send('info', message);
  readonly debug = (message: unknown): void => this.send('debug', message);
  readonly warn = (message: unknown): void => this.send('warn', message);
  readonly error = (message: unknown): void => this.send('error', message);

  private send(level: Level, message: unknown): void {
    if (!(message instanceof SessionEnded))
      for (const transport of this.transports) transport.log(level, message, this.tagContext);
    this.tagContext = undefined;
  }
}

const { IS_LOCAL, SENTRY_KEY } = configService.buildConfig;

export const logger = new Logger({
  transports: [IS_LOCAL ? new ConsoleTransport() : new SentryTransport({ SENTRY_KEY })],
});
