import { useAnnounced } from '@/shared/announce';
import { CenteredXY, RowTransparent } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

interface NotFoundBannerProps {
  message: string;
  /** As a row of the page, in place of the middle of an empty one. */
  inline?: boolean;
}

export function NotFoundBanner({ message, inline }: NotFoundBannerProps) {
  const Place = inline ? RowTransparent : CenteredXY;
  return (
    <Place {...useAnnounced(message)} style={{ padding: spacing(2) }}>
      <Body align={inline ? 'left' : 'center'}>{message}</Body>
    </Place>
  );
}
