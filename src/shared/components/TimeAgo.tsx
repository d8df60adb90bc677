import { I18n } from '@/localization';
import { useNow } from '@/shared/hooks/useNow';

interface TimeAgoProps {
  /** In milliseconds, if it is a number. */
  time?: Date | number | null;
  /** "5 minutes" in place of "5 minutes ago". */
  hideAgo?: boolean;
  /** How often the text is updated, in milliseconds: every minute by default, never for null. */
  interval?: number | null;
}

/**
 * How long ago something was. Renders a bare string, so it has to stand inside a text element. A new time gets a new
 * clock: the last one may be a minute behind, and show what is a minute old as "Now".
 */
export const TimeAgo = (props: TimeAgoProps) => <TimeAgoText key={Number(props.time)} {...props} />;

function TimeAgoText({ time, hideAgo = false, interval = 60_000 }: TimeAgoProps) {
  const now = useNow(interval);
  // Avoids "0 seconds ago" for what was just sent.
  return !time || Number(time) > now - 500
    ? I18n.t('client.components.timeAgo.now')
    : I18n.formatDistanceDateStrict(time, now, { addSuffix: !hideAgo });
}
