import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, use, useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { InFrontContext } from '@/shared/components/Layer';
import type { Placement } from './placeBubble';
import { AnchorsContext } from './TooltipLayer';

interface ConsumableTooltipProps {
  /** One or several of the server's keys, such as `TooltipKeys`. */
  loadKey: string | readonly string[];
  /** Where the bubble goes. */
  placement?: Placement;
  /** Something else lies where the bubble would: it waits until that is gone. */
  isCovered?: boolean;
  /** What the hint is about. */
  children?: ReactNode;
}

/** Has its children explained in a bubble, once, when the server holds a hint about them. */
export function ConsumableTooltip({
  loadKey,
  placement = 'top',
  isCovered = false,
  children,
}: ConsumableTooltipProps) {
  const changeAnchors = useContext(AnchorsContext);
  const view = useRef<View>(null);
  const isFocused = useIsFocused();
  // The pages of other tabs stay beside the one that is open.
  const isInFront = use(InFrontContext) && isFocused;
  const keys = [loadKey].flat().join();

  useEffect(() => {
    if (!isInFront || isCovered) return;
    const anchor = { keys: keys.split(','), placement, view };
    changeAnchors((anchors) => [...anchors, anchor]);
    return () => changeAnchors((anchors) => anchors.filter((other) => other !== anchor));
  }, [changeAnchors, isInFront, isCovered, keys, placement]);

  return (
    // Android would otherwise leave out a view that only holds others, and then there is nothing to measure.
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}
