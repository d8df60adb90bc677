import createElement from 'react-native-web/dist/exports/createElement';
import type { FilledPathProps } from './FilledPath';

/** Browsers draw shapes by themselves, without the package that phones need for it. */
export const FilledPath = ({ viewBox, path, fill, opacity, width, height, style }: FilledPathProps) =>
  createElement('svg', {
    viewBox,
    width,
    height,
    'aria-hidden': true,
    style: [still, opacity !== undefined && { opacity }, style],
    children: <path d={path} fill={fill?.toString()} />,
  });

/** In a row, it takes its place as a view does. */
const still = { display: 'block', flexShrink: 0 } as const;
