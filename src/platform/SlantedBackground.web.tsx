import { type SlantedBackgroundProps, slantedLine } from './slantedLine';

/** Uses the browser's own SVG, which saves loading `react-native-svg`. */
export function SlantedBackground(background: SlantedBackgroundProps) {
  return (
    <>
      <style href="slanted-background" precedence="default">
        {css}
      </style>
      <svg className="slanted-background" width="100%" height={background.height} aria-hidden="true">
        <line {...slantedLine(background)} />
      </svg>
    </>
  );
}

// Replaces the browser's rectangular focus ring with a slanted one that is visible on light and dark pages.
const ring = (color: string) =>
  ['2px 0', '-2px 0', '0 2px', '0 -2px'].map((offset) => `drop-shadow(${offset} 0 ${color})`).join(' ');
const css = `
  .slanted-background { position: absolute; inset: 0; overflow: visible }
  :focus-visible:has(> * > .slanted-background) { outline: none }
  :focus-visible > * > .slanted-background { filter: ${ring('#fff')} ${ring('#000')} }
`;
