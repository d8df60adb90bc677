import type { Profile } from '@/model/records';

/** The props of every setup step. A step saves the rider's input before it calls `onNext`. */
export interface StepProps {
  readonly onNext: () => void;
  /** Skips the step. */
  readonly onSkip: () => void;
  /** The rider's own profile. */
  readonly profile: Profile;
}
