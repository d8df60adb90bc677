import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { useFormatDate } from '@/localization/useFormatDate';
import { IconNames } from '@/model/drawings';
import type { Event } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { useTextScale } from '@/platform/texts';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BodySmall, Label } from '@/shared/typography';
import { useEventImage } from './useEventImage';

/** The width of a card. */
export const WIDTH = 250;

/** The card's height, which grows with the system's text size. */
export const useCardHeight = (): number => 100 * useTextScale(LARGE_TEXT_LIMIT);

interface EventCondensedProps {
  event: Event;
  /** For screen readers. */
  isSelected?: boolean;
  /** The size relative to the cards on the map. */
  scale?: number;
  /** Whether a drawing marks the card as an event, where there are other things around it. */
  contextIcon?: boolean;
  /** Called before the event opens. */
  onPress?: () => void;
}

/** An event as a small card. Pressed, it opens the event. */
export const EventCondensed = memo(function EventCondensed(props: EventCondensedProps) {
  const { event, isSelected, scale = 1, contextIcon = false, onPress } = props;
  const navigation = useNavigation();
  return (
    <Touchable
      accessibilityRole="button"
      aria-selected={isSelected}
      // In browsers only tabs and options can be selected, not buttons.
      aria-current={isSelected}
      onPress={() => {
        onPress?.();
        navigation.navigate(SignedInRoutes.EventDetails, { eventId: event.id });
      }}
    >
      <Card event={event} scale={scale} contextIcon={contextIcon} />
    </Touchable>
  );
});

/** The card of an event that is still loading. */
export const EventCondensedPlaceholder = ({ scale }: { scale: number }) => (
  <View aria-hidden>
    <Card event={{}} scale={scale} />
  </View>
);

interface CardProps {
  event: Partial<Event>;
  scale: number;
  contextIcon?: boolean;
}

function Card({ event, scale, contextIcon }: CardProps) {
  const formatDate = useFormatDate();
  const height = scale * useCardHeight();
  const { title, startDate } = event;
  return (
    <View style={{ width: scale * WIDTH, height }}>
      <Frame style={{ width: scale * 200 }}>
        <CacheImage source={useEventImage(event)} style={{ flex: 1 }} />
      </Frame>
      <Texts style={{ width: scale * 180 }}>
        {startDate ? (
          <Time maxFontSizeMultiplier={LARGE_TEXT_LIMIT}>{formatDate(startDate, 'PPp')}</Time>
        ) : null}
        <Label maxFontSizeMultiplier={LARGE_TEXT_LIMIT} mb={0} numberOfLines={2} textTransform="uppercase">
          {title}
        </Label>
      </Texts>
      {contextIcon && (
        <Corner>
          <Icon name={IconNames.Event} size={scale * 32} color={colors.blue} />
        </Corner>
      )}
    </View>
  );
}

const Frame = styled(View)({
  height: '100%',
  borderTopWidth: 1,
  borderBottomWidth: 1,
  borderColor: colors.blue,
});
/** Just opaque enough for the texts to be readable over every picture. */
const Texts = styled(View)((theme) => ({
  position: 'absolute',
  top: 0,
  right: 0,
  bottom: 0,
  justifyContent: 'center',
  paddingHorizontal: spacing(1),
  backgroundColor: withAlpha(theme.background, 80),
}));
const Time = styled(BodySmall)((theme) => ({
  marginBottom: spacing(0.5),
  textTransform: 'uppercase',
  color: theme.textButtonPrimary,
}));
const Corner = styled(View)({ position: 'absolute', top: 0, left: 0 });
