import { useAnnouncement } from '@/shared/announce';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';
import { PageMiddle, RowTransparent } from './layout';

interface NotFoundBannerProps {
  message: string;
  /** Renders a row of the page instead of filling it. */
  inline?: boolean;
}

export function NotFoundBanner({ message, inline }: NotFoundBannerProps) {
  const announcement = useAnnouncement(message);
  return inline ? (
    <RowTransparent
      {...announcement}
      justifyContent="center"
      style={{ padding: spacing(2), paddingLeft: spacing(4) }}
    >
      <Body>{message}</Body>
    </RowTransparent>
  ) : (
    <PageMiddle {...announcement}>
      <Body align="center">{message}</Body>
    </PageMiddle>
  );
}
