/*
 * Draws one event as a pressable tile, in three layers: the picture, a gradient over it, and the
 * texts at the lower end of the gradient. The height comes from `useTileHeight`, which lists can
 * also call to reserve the same room, while the width is left to the parent. A press hands only
 * the event's id to the details route.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { useTextScale } from '@/platform/texts';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BodySmall, Label } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import { useEventImage } from '../useEventImage';

/** The height of a tile, which grows with the system's text size. */
export const useTileHeight = (): number =>
  Math.round((useWindowBreadth() / 3) * useTextScale(LARGE_TEXT_LIMIT));

interface EventCompProps {
  /**
   * `memo` compares this by identity, so an event that is changed in place leaves the tile as it
   * was.
   */
  event: Event;
  /** Changed styles render the tile again: keep their identity. */
  style?: ViewStyle;
}

/** An event as a picture with its name and date. It fills the available width. */
export const EventComp = memo(function EventComp({ event, style }: EventCompProps) {
  const navigation = useNavigation();
  const formatDate = useFormatDate();
  // A missing or zero `startDate` leaves out the date line. The label for cancelled events depends
  // on `status` alone, whatever the dates are.
  const { id: eventId, title, startDate, status } = event;
  return (
    <Tile
      accessibilityRole="button"
      style={[{ height: useTileHeight() }, style]}
      onPress={() => navigation.navigate(SignedInRoutes.EventDetails, { eventId })}
    >
      <CacheImage source={useEventImage(event)} style={StyleSheet.absoluteFill} />
      <Overlay colors={shade}>
        {startDate ? <DateText numberOfLines={2}>{formatDate(startDate, 'PPp')}</DateText> : null}
        <Name numberOfLines={2}>{title}</Name>
        {status === EventStatus.CANCELLED && (
          <Cancelled>{I18n.t('client.events.pastEvents.cancelledLbl')}</Cancelled>
        )}
      </Overlay>
    </Tile>
  );
});

/**
 * Clips the picture to the rounded corners that a list may pass in `style`.
 */
const Tile = styled(Touchable)((theme) => ({
  overflow: 'hidden',
  backgroundColor: theme.background,
}));
/** Keeps texts readable on any picture, in both themes. */
const shade = [withAlpha(colors.black, 10), withAlpha(colors.black, 85)] as const;
/**
 * Fills the tile, whose height is set, and pushes the texts down to where `shade` has its higher
 * alpha.
 */
const Overlay = styled(LinearGradient)({ flex: 1, justifyContent: 'flex-end', padding: spacing(1) });
/**
 * The limit is the one in `useTileHeight`, so the text stops growing at the same scale as the
 * tile.
 */
const DateText = styled((text: React.ComponentProps<typeof BodySmall>) => (
  <BodySmall maxFontSizeMultiplier={LARGE_TEXT_LIMIT} {...text} />
))({ marginBottom: spacing(0.5), textTransform: 'uppercase', color: colors.nearWhite });
const Name = styled((text: React.ComponentProps<typeof Label>) => (
  <Label maxFontSizeMultiplier={LARGE_TEXT_LIMIT} {...text} />
))({ marginBottom: 0, textTransform: 'uppercase', color: colors.white });
const Cancelled = styled(Label)({ marginBottom: 0, textTransform: 'uppercase', color: colors.error });
