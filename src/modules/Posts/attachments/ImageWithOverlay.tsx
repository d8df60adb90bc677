import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { ImageCardAttachment } from '@/model/records/attachment';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { InterstateBold, OverpassBold } from '@/shared/typography';
import { CARD_INSET } from '../ItemWrapper';
import { mapDomainToParams, mapDomainToRoute } from './domainRoutes';
import { formatTextElement } from './formatTextElement';
import { useColor } from './useColor';

const defaultBanner = require('../../../../assets/default-banner.webp');

type Props = Omit<ImageCardAttachment, 'contentType'>;

/** A picture with a few lines of text over its lower part, such as a shared event. */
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
    <Frame accessibilityRole={domainRef && 'link'} disabled={!domainRef} onPress={open}>
      <Picture source={imageUrl ? { uri: imageUrl } : defaultBanner} />
      <Overlay style={{ borderColor: color, backgroundColor: withAlpha(background, 'e6') }}>
        {contextIcon && <Icon name={contextIcon} size={36} color={color} />}
        <Texts>
          <Supertitle numberOfLines={1} maxFontSizeMultiplier={BAR_TEXT_LIMIT} style={{ color }}>
            {formatTextElement(overlay.supertitle)}
          </Supertitle>
          <Title numberOfLines={2} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
            {formatTextElement(overlay.title)}
          </Title>
        </Texts>
      </Overlay>
    </Frame>
  );
}

const Frame = styled(Touchable)({
  marginHorizontal: CARD_INSET,
  marginBottom: spacing(1),
  borderRadius: spacing(1),
  overflow: 'hidden',
});
const Picture = styled(CacheImage)((theme) => ({
  width: '100%',
  aspectRatio: 16 / 9,
  backgroundColor: theme.flatInput,
}));
const Overlay = styled(View)({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: 0,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  paddingVertical: spacing(1),
  paddingLeft: spacing(0.5),
  paddingRight: spacing(1.5),
  borderTopWidth: 2,
});
const Texts = styled(View)({ flex: 1 });
const Supertitle = styled(OverpassBold)({ fontSize: 12, lineHeight: 16, textTransform: 'uppercase' });
const Title = styled(InterstateBold)({ fontSize: 18, lineHeight: 22, textTransform: 'uppercase' });
