import { type SlantedBackgroundProps, slantedLine } from './slantedLine';

/** The same line as on phones, without the package that those need to draw it. */
export function SlantedBackground(ground: SlantedBackgroundProps) {
  return (
    <>
      <style href="slanted-ground" precedence="default">
        {css}
      </style>
      <svg className="slanted-ground" width="100%" height={ground.height} aria-hidden="true">
        <line {...slantedLine(ground)} />
      </svg>
    </>
  );
}

// The browser's ring around what has the focus is a rectangle. This one leans, and is seen on light and dark pages.
const ring = (color: string) =>
  ['2px 0', '-2px 0', '0 2px', '0 -2px'].map((offset) => `drop-shadow(${offset} 0 ${color})`).join(' ');
const css = `
  .slanted-ground { position: absolute; inset: 0; overflow: visible }
  :focus-visible:has(> * > .slanted-ground) { outline: none }
  :focus-visible > * > .slanted-ground { filter: ${ring('#fff')} ${ring('#000')} }
`;
