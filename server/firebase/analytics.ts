import { asList, asRecord, asText } from '../core/data';

interface AnalyticsEvent {
  readonly name: string;
  readonly parameters: Readonly<Record<string, unknown>>;
  /** The signed-in rider, if the application has reported one. */
  readonly userId: string | null;
}

const KEPT_EVENTS = 1_000;

/** A mock of Google Analytics. It keeps the last events for inspection. */
export class Analytics {
  events: readonly AnalyticsEvent[] = [];

  add(body: unknown): void {
    const added = asList(body)
      .map(asRecord)
      .map(({ name, parameters, userId }) => ({
        name: asText(name),
        parameters: asRecord(parameters),
        userId: asText(userId) || null,
      }));
    this.events = [...this.events, ...added].slice(-KEPT_EVENTS);
  }
}
