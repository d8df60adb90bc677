import { configService } from './config/configService';
import { ConsoleTransport, type Level, SentryTransport, type Transport } from './logTransports';

/** Tags that several files use. */
export const tags = { garage: 'garage', tracking: 'tracking' } as const;

export class Logger {
  private readonly transports: readonly Transport[];
  private tagContext: string | undefined;

  constructor({ transports }: { readonly transports: readonly Transport[] }) {
    this.transports = transports;
  }

  /** Marks the next message: `logger.tag(tags.garage).error(error)`. */
  tag(context: string): this {
    this.tagContext = context;
    return this;
  }

  log(message: unknown): void {
    this.send('log', message);
  }

  info(message: unknown): void {
    this.send('info', message);
  }

  debug(message: unknown): void {
    this.send('debug', message);
  }

  warn(message: unknown): void {
    this.send('warn', message);
  }

  error(message: unknown): void {
    this.send('error', message);
  }

  private send(level: Level, message: unknown): void {
    for (const transport of this.transports) transport.log(level, message, this.tagContext);
    this.tagContext = undefined;
  }
}

const { IS_LOCAL, SENTRY_KEY } = configService.unsafeConfig();

export const logger = new Logger({
  transports: [IS_LOCAL ? new ConsoleTransport() : new SentryTransport({ SENTRY_KEY })],
});
