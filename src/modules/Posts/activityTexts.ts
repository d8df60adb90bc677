import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';

const Quiet = styled(BodySmall)((theme) => ({ marginBottom: 0, color: theme.textButtonSecondary }));

/** When something was posted. */
export const ActivityPostedAt = Quiet;
/** Where it was posted. */
export const ActivityLocation = Quiet;
/** How many riders liked it, or wrote about it. */
export const ActivityStat = styled(Quiet)({ fontSize: 14, lineHeight: 18 });
