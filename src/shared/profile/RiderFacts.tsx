import { BodySmall } from '@/shared/typography';
import type { RiderSummary } from './RiderSummary';
import { RidingStylesDisplay } from './RidingStylesDisplay';

/** What stands below a rider's name: where they live and how they ride, as far as it is known. */
export const RiderFacts = ({ rider: { location, ridingStyles } }: { rider: RiderSummary }) => (
  <>
    {location?.humanized ? (
      <BodySmall numberOfLines={1} mb={0}>
        {location.humanized}
      </BodySmall>
    ) : null}
    <RidingStylesDisplay styles={ridingStyles} numberOfLines={1} />
  </>
);
