import { useState } from 'react';
import { I18n } from '@/localization';
import { useInterval } from '@/shared/hooks/useInterval';

interface TimeAgoProps {
  /** In milliseconds, if it is a number. */
  time?: Date | number | null;
  /** "5 minutes" in place of "5 minutes ago". */
  hideAgo?: boolean;
  /** After how many milliseconds it looks at the clock again; a minute without one, and never for null. */
  interval?: number | null;
}

/** How long ago something was. It is a bare text, and stands inside a text element. */
export function TimeAgo({ time, hideAgo = false, interval = 60_000 }: TimeAgoProps) {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), interval);
  // What a rider has just sent is no "0 seconds ago".
  return !time || Number(time) > now - 500
    ? I18n.t('client.components.timeAgo.now')
    : I18n.formatDistanceDateStrict(time, now, { addSuffix: !hideAgo });
}
