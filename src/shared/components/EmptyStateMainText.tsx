import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

interface EmptyStateMainTextProps {
  mainText: string;
}

/** Says that a section of a page is empty. For a whole list there is `EmptyState`. */
export const EmptyStateMainText = ({ mainText }: EmptyStateMainTextProps) => (
  <Body mb={0} style={{ paddingVertical: spacing(2) }}>
    {mainText}
  </Body>
);
