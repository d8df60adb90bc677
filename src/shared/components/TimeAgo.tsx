import { I18n } from '@/localization';
import { useMinuteClock } from '@/shared/hooks/useMinuteClock';
import { useNow } from '@/shared/hooks/useNow';

interface TimeAgoProps {
  /** In milliseconds, if it is a number. */
  time?: Date | number | null;
  /** "5 minutes" in place of "5 minutes ago". */
  hideAgo?: boolean;
  /** How often the text is updated, in milliseconds: every minute by default, with all others, and never for null. */
  interval?: number | null;
}

/** How long ago something was. Renders a bare string, so it has to stand inside a text element. */
export function TimeAgo({ time, hideAgo = false, interval }: TimeAgoProps) {
  const sharedNow = useMinuteClock(Number(time));
  const ownNow = useNow(interval ?? null);
  const now = interval === undefined ? sharedNow : ownNow;
  // Avoids "0 seconds ago" for what was just sent.
  return !time || Number(time) > now - 500
    ? I18n.t('client.components.timeAgo.now')
    : I18n.formatDistanceDateStrict(time, now, { addSuffix: !hideAgo });
}
