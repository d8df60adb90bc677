import { BodySmall } from '@/shared/typography';
import type { RiderSummary } from './RiderSummary';
import { RidingStylesDisplay } from './RidingStylesDisplay';

interface RiderFactsProps {
  rider: RiderSummary;
  /** Leaves out the place. */
  isMinimal?: boolean;
}

/** The lines below a rider's name: where they live and how they ride, if known. */
export const RiderFacts = ({ rider: { location, ridingStyles }, isMinimal }: RiderFactsProps) => (
  <>
    {!isMinimal && location?.humanized ? (
      <BodySmall numberOfLines={1} mb={0}>
        {location.humanized}
      </BodySmall>
    ) : null}
    <RidingStylesDisplay styles={ridingStyles} numberOfLines={1} />
  </>
);
