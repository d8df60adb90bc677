import type { ReactNode } from 'react';
import type { Club } from '@/model/records';

/** What rows and headers know of a club: a search result holds a part of the record. */
export type ClubSummary = Pick<Club, '_id' | 'name'> & Partial<Club>;

export interface ClubHeaderProps {
  club: ClubSummary;
  /** Draws what lies over the lower part of the banner. */
  renderContent?: () => ReactNode;
  bannerHeight?: number;
  overlayTransparency?: number;
}

/** A club's banner with something on it. */
export const ClubHeader = (_: ClubHeaderProps): ReactNode => null;
