import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormatDate } from '@/localization/useFormatDate';
import type { Event } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { SlantedBackground } from '@/platform/SlantedBackground';
import { useTextScale } from '@/platform/texts';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { floatingShadow } from '@/shared/theme/shadows';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, Label } from '@/shared/typography';
import { useEventImage } from './useEventImage';

/** The width of a card with its margin. */
export const WIDTH = 250;
const SLANT = 20;

/** The card's height, which grows with the system's text size. */
export const useCardHeight = (): number => 100 * useTextScale(LARGE_TEXT_LIMIT);

interface EventCondensedProps {
  event: Event;
  /** The selected event has a red line on its card, like its pin on the map. */
  isSelected?: boolean;
  /** The size relative to the cards on the map. */
  scale?: number;
  /** Called before the event opens. */
  onPress?: () => void;
}

/** An event as a small card. Pressed, it opens the event. */
export const EventCondensed = memo(function EventCondensed(props: EventCondensedProps) {
  const { event, isSelected, scale = 1, onPress } = props;
  const navigation = useNavigation();
  const formatDate = useFormatDate();
  const theme = useTheme();
  const height = scale * useCardHeight();
  const { id: eventId, title, startDate } = event;
  return (
    <Card
      accessibilityRole="button"
      aria-selected={isSelected}
      onPress={() => {
        onPress?.();
        navigation.navigate(SignedInRoutes.EventDetails, { eventId });
      }}
      style={{ width: scale * WIDTH - spacing(1), height }}
    >
      <CacheImage source={useEventImage(event)} style={{ width: scale * 110, height }} />
      <Texts style={{ left: scale * 70 }}>
        {/* Wrapped in a view: a slanted direct child would also slant the focus ring of the whole card. */}
        <View style={StyleSheet.absoluteFill}>
          <SlantedBackground color={theme.background} height={height} slant={SLANT} />
        </View>
        <BodySmall
          maxFontSizeMultiplier={LARGE_TEXT_LIMIT}
          mb={spacing(0.5)}
          textTransform="uppercase"
          style={{ color: theme.textButtonPrimary }}
        >
          {startDate ? formatDate(startDate, 'PPp') : null}
        </BodySmall>
        <Label maxFontSizeMultiplier={LARGE_TEXT_LIMIT} mb={0} numberOfLines={3} textTransform="uppercase">
          {title}
        </Label>
      </Texts>
      <ColorLine style={{ backgroundColor: isSelected ? colors.red2 : colors.blue2 }} />
    </Card>
  );
});

const Card = styled(Touchable)((theme) => ({
  marginLeft: spacing(1),
  borderRadius: 8,
  overflow: 'hidden',
  backgroundColor: theme.background,
  ...floatingShadow,
}));
const Texts = styled(View)({
  position: 'absolute',
  top: 0,
  bottom: 0,
  // Moves the slanted right edge out of the card.
  right: -SLANT,
  justifyContent: 'center',
  paddingLeft: SLANT + spacing(0.5),
  paddingRight: SLANT + spacing(1),
});
const ColorLine = styled(View)({ position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 });
