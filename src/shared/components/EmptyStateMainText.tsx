import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

interface EmptyStateMainTextProps {
  mainText: string;
  centered?: boolean;
}

/** Says why a list is empty. */
export const EmptyStateMainText = ({ mainText, centered }: EmptyStateMainTextProps) => (
  <Body align={centered ? 'center' : 'left'} mb={0} style={{ paddingVertical: spacing(2) }}>
    {mainText}
  </Body>
);
