import type { Notification } from '@/model/records';

const DAY = 86_400_000;

/** By how many days old their notifications are at most. The first that fits is theirs. */
const sections = { today: 1, yesterday: 2, thisWeek: 7, earlier: Number.POSITIVE_INFINITY };
export type SectionName = keyof typeof sections;
const names = Object.keys(sections) as SectionName[];

export interface SectionTitle {
  readonly section: SectionName;
  /** The first one offers to mark all as read. */
  readonly canMarkAll: boolean;
}

/** Puts a title above the notifications of each age. */
export function withTitles(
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
