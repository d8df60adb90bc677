import { IconNames } from '@/model/drawings';
import { useAnnouncement } from '@/shared/announce';
import { RowTransparent } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';
import { EmptyState } from './EmptyState';

interface NotFoundBannerProps {
  message: string;
  /** Renders a row of the page instead of filling it. */
  inline?: boolean;
}

export const NotFoundBanner = ({ message, inline }: NotFoundBannerProps) =>
  inline ? <InlineBanner message={message} /> : <EmptyState icon={IconNames.Question} text={message} />;

const InlineBanner = ({ message }: { message: string }) => (
  <RowTransparent {...useAnnouncement(message)} style={{ padding: spacing(2) }}>
    <Body>{message}</Body>
  </RowTransparent>
);
