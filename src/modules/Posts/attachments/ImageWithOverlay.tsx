import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { ImageCardAttachment } from '@/model/records/attachment';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { mapDomainToParams, mapDomainToRoute } from '@/shared/navigation/domainRoutes';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { InterstateBold, OverpassBold } from '@/shared/typography';
import { formatTextElement } from '@/shared/utilities/formatTextElement';
import { WINDOW_BREADTH } from '@/shared/utilities/window';
import { useColor } from './useColor';

const defaultBanner = require('../../../../assets/default-banner.webp');

type Props = Omit<ImageCardAttachment, 'contentType'>;

/** A picture with two lines over it, such as a shared event. */
export function ImageWithOverlay({ domainRef, accentColor, overlay, contextIcon, imageUrl }: Props) {
  const navigation = useNavigation();
  const { background } = useTheme();
  const color = useColor(accentColor ?? 'buttonPrimary');
  const open = () => {
    const route = domainRef && mapDomainToRoute(domainRef.type);
    if (!route) return;
    const params = mapDomainToParams(domainRef.type, { entityId: domainRef.id });
    navigation.navigate(route, params as { eventId: string });
  };
  return (
    <Frame
      accessibilityRole={domainRef && 'link'}
      disabled={!domainRef}
      onPress={open}
      style={{ borderColor: color }}
    >
      <Picture source={imageUrl ? { uri: imageUrl } : defaultBanner} />
      {contextIcon && <Icon name={contextIcon} size={32} color={color} style={corner} />}
      <Overlay style={{ backgroundColor: withAlpha(background, 'bf') }}>
        <Supertitle numberOfLines={1} maxFontSizeMultiplier={BAR_TEXT_LIMIT} style={{ color }}>
          {formatTextElement(overlay.supertitle)}
        </Supertitle>
        <Title numberOfLines={3} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
          {formatTextElement(overlay.title)}
        </Title>
      </Overlay>
    </Frame>
  );
}

const WIDTH = Math.floor((WINDOW_BREADTH * 2) / 3);
const HEIGHT = WIDTH * 0.666;

const Frame = styled(Touchable)({
  alignSelf: 'center',
  width: WIDTH,
  marginBottom: spacing(1),
  borderTopWidth: 1,
  borderBottomWidth: 1,
});
const Picture = styled(CacheImage)((theme) => ({
  width: WIDTH,
  height: HEIGHT,
  backgroundColor: theme.flatInput,
}));
const corner = { position: 'absolute', top: 0, left: 0 } as const;
const Overlay = styled(View)({
  position: 'absolute',
  top: spacing(5),
  right: spacing(4),
  width: 180,
  padding: spacing(1),
});
const Supertitle = styled(OverpassBold)({ fontSize: 12, lineHeight: 16, textTransform: 'uppercase' });
const Title = styled(InterstateBold)({ fontSize: 18, lineHeight: 22, textTransform: 'uppercase' });
