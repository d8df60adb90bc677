import { type CSSProperties, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrowserMap } from './BrowserMap';
import type { MapViewProps } from './types';

export type * from './types';

export function MapView(props: MapViewProps) {
  const { ref, style, onLayout } = props;
  const container = useRef<HTMLDivElement>(null);
  const [map] = useState(() => new BrowserMap(props));

  useImperativeHandle(ref, () => map.handle, [map]);
  useEffect(() => (container.current ? map.open(container.current) : undefined), [map]);
  useEffect(() => map.update(props), [map, props]);

  return (
    <View style={[styles.map, style]} onLayout={onLayout}>
      <div ref={container} data-testid="map" style={fill} />
    </View>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
const fill: CSSProperties = { position: 'absolute', inset: 0 };
