import type { Profile } from '@/model/records';

/** What every step of the first-run setup gets. It saves what the rider entered before it calls `onNext`. */
export interface StepProps {
  readonly onNext: () => void;
  /** Passes the step over. */
  readonly onSkip: () => void;
  /** The rider's own. */
  readonly profile: Profile;
}
