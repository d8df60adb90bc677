import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

export const hasTopLayer = 'popover' in HTMLElement.prototype;

export function TopLayer({ style, ...view }: ViewProps) {
  const layer = useRef<View>(null);
  useLayoutEffect(() => {
    const element = layer.current as unknown as HTMLElement | null;
    if (!element || !hasTopLayer) return;
    element.popover = 'manual';
    element.showPopover();
  }, []);
  return <View ref={layer} {...view} style={[styles.layer, style]} />;
}

const styles = StyleSheet.create({
  // Browsers give popovers a size of their own, and let them scroll.
  layer: { width: 'auto', height: 'auto', overflow: 'visible' },
});
