import { View } from 'react-native';
import type { FilledPathProps } from './FilledPath';

/** Browsers draw shapes by themselves, without the package that phones need for it. */
export function FilledPath({ viewBox, path, fill, opacity, width, height, style }: FilledPathProps) {
  return (
    <View style={[{ width, height, opacity }, style]}>
      <svg viewBox={viewBox} width="100%" height="100%" aria-hidden="true">
        <path d={path} fill={fill?.toString()} />
      </svg>
    </View>
  );
}
