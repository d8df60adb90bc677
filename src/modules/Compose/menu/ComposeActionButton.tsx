import type { ReactNode } from 'react';
import type { SignedInParams } from '@/shared/navigation/routeParams';

export interface ComposeActionButtonProps {
  /** Goes over what the composer is opened with. */
  composeNavigationParamOverrides?: SignedInParams['Compose'];
}

/** The floating button that unfolds what a rider can make. */
export function ComposeActionButton(_props: ComposeActionButtonProps): ReactNode {
  return null;
}
