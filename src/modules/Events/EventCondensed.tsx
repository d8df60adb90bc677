import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import type { Event } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { SlantedBackground } from '@/platform/SlantedBackground';
import { useTextScale } from '@/platform/texts';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { raised } from '@/shared/theme/shadows';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, Label } from '@/shared/typography';
import { useEventImage } from './useEventImage';

/** From the start of one card to that of the next. */
export const WIDTH = 250;
const SLANT = 20;

/** For the size of texts that the rider has chosen. */
export const useCardHeight = (): number => 100 * useTextScale(LARGE_TEXT_LIMIT);

interface EventCondensedProps {
  event: Event;
  /** Its pin is the red one: so is the line on the card. */
  isSelected?: boolean;
  /** How much larger than on the map it is. */
  scale?: number;
  /** Called before the event opens. */
  onPress?: () => void;
}

/** An event in little room. Pressed, it opens. */
export const EventCondensed = memo(function EventCondensed(props: EventCondensedProps) {
  const { event, isSelected, scale = 1, onPress } = props;
  const navigation = useNavigation();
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
        {/* In a place of its own: what a button holds directly leans its ring of focus, and this is a part only. */}
        <View style={StyleSheet.absoluteFill}>
          <SlantedBackground color={theme.background} height={height} slant={SLANT} />
        </View>
        <BodySmall
          maxFontSizeMultiplier={LARGE_TEXT_LIMIT}
          mb={spacing(0.5)}
          textTransform="uppercase"
          style={{ color: theme.textButtonPrimary }}
        >
          {startDate ? I18n.formatDate(startDate, 'PPp') : null}
        </BodySmall>
        <Label maxFontSizeMultiplier={LARGE_TEXT_LIMIT} mb={0} numberOfLines={3} textTransform="uppercase">
          {title}
        </Label>
      </Texts>
      <Rule style={{ backgroundColor: isSelected ? colors.red2 : colors.blue2 }} />
    </Card>
  );
});

const Card = styled(Touchable)((theme) => ({
  marginLeft: spacing(1),
  borderRadius: 8,
  overflow: 'hidden',
  backgroundColor: theme.background,
  ...raised,
}));
const Texts = styled(View)({
  position: 'absolute',
  top: 0,
  bottom: 0,
  // The slant of the right edge lies outside the card.
  right: -SLANT,
  justifyContent: 'center',
  paddingLeft: SLANT + spacing(0.5),
  paddingRight: SLANT + spacing(1),
});
const Rule = styled(View)({ position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 });
