import { useAnnouncement } from '@/shared/announce';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';
import { PageMiddle } from './layout';

interface EmptyStateMainTextProps {
  mainText: string;
  centered?: boolean;
}

/** Says that a list or a section of a page is empty. */
export const EmptyStateMainText = ({ mainText, centered }: EmptyStateMainTextProps) => (
  <Body
    {...useAnnouncement(mainText)}
    align={centered ? 'center' : 'left'}
    mb={0}
    style={{ paddingVertical: spacing(2) }}
  >
    {mainText}
  </Body>
);

/** The same in the middle of a list without rows. */
export const EmptyList = ({ text }: { text: string }) => (
  <PageMiddle>
    <EmptyStateMainText centered mainText={text} />
  </PageMiddle>
);
