import { asList, asRecord, asText } from '../core/data';

export interface AnalyticsEvent {
  readonly name: string;
  readonly parameters: Readonly<Record<string, unknown>>;
  /** The rider who was signed in, as far as the application said. */
  readonly userId: string | null;
}

const KEPT_EVENTS = 1_000;

/** Google Analytics: the last events that pages sent, for whoever wants to know what is measured. */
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
