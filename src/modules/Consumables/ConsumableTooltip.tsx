import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { InFrontContext } from '@/shared/components/Layer';
import type { BubbleOverride } from './Bubble';
import type { Placement } from './placeBubble';
import { AnchorsContext } from './TooltipLayer';

export interface ConsumableTooltipProps {
  /** One or several of the server's keys, such as `TooltipKeys`. */
  loadKey: string | readonly string[];
  /** On which side of the children the bubble is. */
  placement?: Placement;
  /** Has to stay the same object. */
  override?: BubbleOverride;
  /** Whether something covers the tooltip's place. The tooltip then waits until it is gone. */
  isCovered?: boolean;
  /** The anchor that the tooltip explains. */
  children?: ReactNode;
}

/** Explains its children in a tooltip. It shows once, if the server has one for `loadKey`. */
export function ConsumableTooltip({
  loadKey,
  placement = 'top',
  override,
  isCovered = false,
  children,
}: ConsumableTooltipProps) {
  const changeAnchors = useContext(AnchorsContext);
  const view = useRef<View>(null);
  const isFocused = useIsFocused();
  // The pages of other tabs stay mounted, so being focused is not enough.
  const isInFront = useContext(InFrontContext) && isFocused;
  const keys = [loadKey].flat().join();

  useEffect(() => {
    if (!isInFront || isCovered) return;
    const anchor = { keys: keys.split(','), placement, override, view };
    changeAnchors((anchors) => [...anchors, anchor]);
    return () => changeAnchors((anchors) => anchors.filter((other) => other !== anchor));
  }, [changeAnchors, isInFront, isCovered, keys, placement, override]);

  return (
    // Android removes views without a style of their own, and then there is nothing to measure.
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}
