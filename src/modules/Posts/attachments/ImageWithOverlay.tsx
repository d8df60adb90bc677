/*
 * Draws a card whose picture takes two thirds of the window's breadth, with a text box near its
 * top right and an optional icon in its top left corner. The accent colour is resolved once
 * through `useColor` and then passed to the borders, the icon and the upper line of text. A press
 * asks `domainRoutes` twice: first for the route, which decides whether to navigate at all, then
 * for the params of that route.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { ImageCardAttachment } from '@/model/records/attachment';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { InterstateBold, OverpassBold } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import { mapDomainToParams, mapDomainToRoute } from './domainRoutes';
import { formatTextElement } from './formatTextElement';
import { useColor } from './useColor';

const defaultBanner = require('../../../../assets/default-banner.webp');

type Props = Omit<ImageCardAttachment, 'contentType'>;

/** A picture with a box of text on it, such as a shared event. */
export function ImageWithOverlay({ domainRef, accentColor, overlay, contextIcon, imageUrl }: Props) {
  const navigation = useNavigation();
  const { textButtonPrimary } = useTheme();
  // An attachment without an accent takes the theme's `buttonPrimary`; both names and plain colour
  // values are accepted here.
  const color = useColor(accentColor ?? 'buttonPrimary');
  // Rounded down to a whole number: a breadth of 400 gives 266, and the picture is then 266 *
  // 0.666, about 177 high.
  const width = Math.floor((useWindowBreadth() * 2) / 3);
  const open = () => {
    // Only events have a route. For another type the mapping logs a warning and returns undefined,
    // and the press ends on the next line.
    const route = domainRef && mapDomainToRoute(domainRef.type);
    if (!route) return;
    const params = mapDomainToParams(domainRef.type, { entityId: domainRef.id });
    // The cast holds because a route exists only for events, and for those `mapDomainToParams`
    // returns an `eventId`.
    navigation.navigate(route, params as { eventId: string });
  };
  return (
    <Frame
      accessibilityRole={domainRef && 'link'}
      disabled={!domainRef}
      onPress={open}
      style={{ width, borderColor: color }}
    >
      <Picture
        source={imageUrl ? { uri: imageUrl } : defaultBanner}
        style={{ width, height: width * PROPORTION }}
      />
      {contextIcon && <Icon name={contextIcon} size={32} color={color} style={iconStyle} />}
      <Overlay>
        <Supertitle
          numberOfLines={1}
          maxFontSizeMultiplier={BAR_TEXT_LIMIT}
          // The blue of events is too pale for small letters.
          style={{ color: color === colors.blue ? textButtonPrimary : color }}
        >
          {formatTextElement(overlay.supertitle)}
        </Supertitle>
        <Title numberOfLines={2} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
          {formatTextElement(overlay.title)}
        </Title>
      </Overlay>
    </Frame>
  );
}

/** The picture's height, relative to its width. */
const PROPORTION = 0.666;

/**
 * Only the widths are fixed here; the border colour depends on the attachment and comes with the
 * inline style.
 */
const Frame = styled(Touchable)({
  marginBottom: spacing(1),
  borderTopWidth: 1,
  borderBottomWidth: 1,
});
const Picture = styled(CacheImage)((theme) => ({ backgroundColor: theme.flatInput }));
/**
 * Out of the layout flow, so the icon lies over the picture instead of pushing the text down.
 */
const iconStyle = { position: 'absolute', top: 0, left: 0 } as const;
const Overlay = styled(View)((theme) => ({
  position: 'absolute',
  top: spacing(5),
  right: spacing(4),
  width: 180,
  padding: spacing(1),
  backgroundColor: withAlpha(theme.background, 80),
}));
const Supertitle = styled(OverpassBold)({ fontSize: 12, lineHeight: 16, textTransform: 'uppercase' });
const Title = styled(InterstateBold)({ fontSize: 18, lineHeight: 22, textTransform: 'uppercase' });
