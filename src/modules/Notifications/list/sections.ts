import type { Notification } from '@/model/records';
import { DAY } from '@/shared/utilities/numbers';

/** The maximum age of a section's notifications, in days. A notification belongs to the first section that fits. */
const sections = { today: 1, yesterday: 2, thisWeek: 7, earlier: Number.POSITIVE_INFINITY };
type SectionName = keyof typeof sections;
const names = Object.keys(sections) as SectionName[];

export interface SectionTitle {
  readonly section: SectionName;
  /** Whether the header offers to mark all as read. Only the first one does. */
  readonly canMarkAll: boolean;
}

/** Inserts a header above the notifications of each section. */
export function applySections(
  notifications: readonly Notification[],
  now: number,
  canMarkAll: boolean,
): readonly (SectionTitle | Notification)[] {
  const sectionOf = ({ createdAt }: Notification) =>
    names.find((name) => now - createdAt < sections[name] * DAY) ?? 'earlier';
  return names
    .map((section) => ({ section, items: notifications.filter((item) => sectionOf(item) === section) }))
    .filter(({ items }) => items.length > 0)
    .flatMap(({ section, items }, index) => [{ section, canMarkAll: canMarkAll && index === 0 }, ...items]);
}
