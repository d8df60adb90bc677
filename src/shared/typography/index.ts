import { type ComponentPropsWithRef, type ComponentType, createElement } from 'react';
import type { TextStyle } from 'react-native';
import { DenseText, Text } from '@/platform/texts';
import { type ColorName, colors } from '@/shared/theme/colors';
import { Fonts } from '@/shared/theme/fonts';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/*
 * Riders choose the text size on their phone or in their browser: 130 % is common, and 200 % has to be readable. So:
 * - Containers grow with their text: use `minHeight` instead of `height`. In rows and cards, texts wrap or are cut with
 *   `numberOfLines`.
 * - Where a fixed height is necessary, for instance for a slanted background, multiply it by `useTextScale()` of
 *   `@/platform/texts`.
 * - Where there is no space to grow, for instance in a bar, set `maxFontSizeMultiplier`, and pass the same limit to
 *   `useTextScale`. `BAR_TEXT_LIMIT` and `LARGE_TEXT_LIMIT` are defined next to the spacing unit.
 */

type TextProps = ComponentPropsWithRef<typeof Text>;

const LargeText = (text: TextProps) =>
  createElement(DenseText, { maxFontSizeMultiplier: LARGE_TEXT_LIMIT, ...text });

interface CommonTextProps {
  /** A colour of the palette; by default that of the theme. Other colours go into `style`. */
  color?: ColorName;
  align?: TextStyle['textAlign'];
  textTransform?: TextStyle['textTransform'];
  /** Bottom margin. */
  mb?: number;
}

/** Creates a text component with a default style. */
function text(defaultStyle: TextStyle, Root: ComponentType<TextProps> = Text) {
  const Base = styled(Root)({ textAlign: 'left', textTransform: 'none', marginBottom: 0, ...defaultStyle });
  const Themed = styled(Base)((theme) => ({ color: theme.textDefault }));
  return styled(Themed)<CommonTextProps>((_, { color, align, textTransform, mb }) => ({
    color: color && colors[color],
    textAlign: align,
    textTransform,
    marginBottom: mb,
  }));
}

// The typefaces, for texts that set their own size.
export const InterstateBlack = text({ fontFamily: Fonts.INTERSTATE_BLACK });
export const InterstateBold = text({ fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD });
export const OverpassReg = text({ fontFamily: Fonts.OVERPASS_REGULAR });
export const OverpassBold = text({ fontFamily: Fonts.OVERPASS_BOLD });
export const OverpassLight = text({ fontFamily: Fonts.OVERPASS_EXTRA_LIGHT });

// The type scale. No text needs `BodyLink` today.
export const Title1 = text(
  { fontFamily: Fonts.INTERSTATE_BLACK, fontSize: 60, lineHeight: 60, letterSpacing: -1 },
  LargeText,
);
export const Title2 = text(
  { fontFamily: Fonts.INTERSTATE_BLACK, fontSize: 30, lineHeight: 32, letterSpacing: -0.25 },
  LargeText,
);
export const Title3 = text(
  { fontFamily: Fonts.INTERSTATE_BLACK, fontSize: 20, lineHeight: 22, letterSpacing: -0.25 },
  DenseText,
);
export const Title4 = text({ fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD, fontSize: 20, lineHeight: 32 });
export const Title5 = text({ fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD, fontSize: 14, lineHeight: 18 });
export const TabTitle = text({ fontFamily: Fonts.OVERPASS_BOLD, fontSize: 12 });

const marginBottom = spacing(1);
export const BodyLight = text(
  { fontFamily: Fonts.OVERPASS_EXTRA_LIGHT, fontSize: 20, lineHeight: 24, marginBottom },
  DenseText,
);
export const Body = text({ fontFamily: Fonts.OVERPASS_REGULAR, fontSize: 14, lineHeight: 18, marginBottom });
export const BodyLink = styled(Body)((theme) => ({ color: theme.textButtonPrimary }));
export const BodyLarge = text(
  { fontFamily: Fonts.OVERPASS_REGULAR, fontSize: 18, lineHeight: 18, marginBottom },
  DenseText,
);
export const BodySmall = text({
  fontFamily: Fonts.OVERPASS_REGULAR,
  fontSize: 12,
  lineHeight: 15,
  marginBottom,
});
export const BodyTiny = text({
  fontFamily: Fonts.OVERPASS_REGULAR,
  fontSize: 10,
  lineHeight: 14,
  marginBottom,
});
export const Label = text({
  fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD,
  fontSize: 15,
  lineHeight: 18,
  marginBottom,
});
export const LabelSmall = text({
  fontFamily: Fonts.OVERPASS_BOLD,
  fontSize: 10,
  lineHeight: 14,
  marginBottom,
});
const LabelBlackBase = text(
  { fontFamily: Fonts.INTERSTATE_BLACK, fontSize: 15, lineHeight: 18, letterSpacing: -0.25 },
  DenseText,
);
export const LabelBlack = styled(LabelBlackBase)({ textTransform: 'uppercase' });

/** The colours of the palette that are used for texts. */
export const FontColors = {
  darkGray: 'darkGray',
  gray: 'gray',
  lightGray: 'lightGray',
  blue: 'blue',
  gold: 'gold',
  nearWhite: 'nearWhite',
  black: 'black',
  red: 'red1',
} as const satisfies Record<string, ColorName>;
