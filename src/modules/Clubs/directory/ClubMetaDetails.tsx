import type { ReactNode } from 'react';
import type { ClubSummary } from './ClubHeader';

export interface ClubMetaDetailsProps {
  club: ClubSummary;
  /** It lies on a picture. */
  isOverlay?: boolean;
  /** Without the kind of club and its riding styles. */
  truncatedView?: boolean;
  moreInfoBtn?: boolean;
}

/** What a club is: its name, its kind, how many members it has, and where. */
export const ClubMetaDetails = (_: ClubMetaDetailsProps): ReactNode => null;
