import createElement from 'react-native-web/dist/exports/createElement';
import type { FilledPathProps } from './FilledPath';

/** Uses the browser's own SVG, which saves loading `react-native-svg`. */
export const FilledPath = ({ viewBox, path, fill, opacity, width, height, style }: FilledPathProps) =>
  createElement('svg', {
    viewBox,
    width,
    height,
    'aria-hidden': true,
    style: [still, opacity !== undefined && { opacity }, style],
    children: <path d={path} fill={fill?.toString()} />,
  });

/** Lays out like a React Native view. */
const still = { display: 'block', flexShrink: 0 } as const;
