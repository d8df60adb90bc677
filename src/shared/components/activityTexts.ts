import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';

const SecondaryText = styled(BodySmall)((theme) => ({ marginBottom: 0, color: theme.textButtonSecondary }));

/** When something was posted. */
export const ActivityPostedAt = SecondaryText;
/** Where it was posted. */
export const ActivityLocation = SecondaryText;
/** How many riders liked it, or wrote about it. */
export const ActivityStat = SecondaryText;
