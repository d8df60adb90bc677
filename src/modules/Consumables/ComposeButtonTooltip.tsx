import type { ReactNode } from 'react';
import type { TooltipKeys } from '@/model/guidance';
import { ConsumableTooltip } from './ConsumableTooltip';

interface Props {
  tooltip: TooltipKeys;
  /** The button's icon. */
  children: ReactNode;
}

/** Explains the floating plus button. The bubble is nearer to the screen's edge than others, to end above the button. */
export const ComposeButtonTooltip = ({ tooltip, children }: Props) => (
  <ConsumableTooltip loadKey={tooltip} override={inCorner}>
    {children}
  </ConsumableTooltip>
);

const inCorner = { sideMargin: 24 };
