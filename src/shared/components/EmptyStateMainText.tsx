import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

interface EmptyStateMainTextProps {
  mainText: string;
}

/** Says in a row of the page that a part of it is empty. For a whole list there is `EmptyState`. */
export const EmptyStateMainText = ({ mainText }: EmptyStateMainTextProps) => (
  <Body mb={0} style={{ paddingVertical: spacing(2) }}>
    {mainText}
  </Body>
);
