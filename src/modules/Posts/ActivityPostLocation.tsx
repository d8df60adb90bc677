import { NavigationRouteContext, StackActions, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import type { Post } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { ActivityLocation } from '@/shared/components/activityTexts';
import { Touchable } from '@/shared/components/Touchable';
import { formatHumanizedLocation } from '@/shared/location/places';
import { SourceContext } from '@/shared/richText/SourceContext';

/** The place of a post, with a link to the other posts from there. */
export function ActivityPostLocation({ post: { location } }: { post: Pick<Post, 'location'> }) {
  const navigation = useNavigation();
  const sourceId = useContext(SourceContext);
  const isInPlaceFeed = useContext(NavigationRouteContext)?.name === SignedInRoutes.LocationFeed;
  if (!location?.humanized) return null;

  const { humanized, googlePlaceId: placeId } = location;
  const name = (
    <ActivityLocation numberOfLines={1} style={{ flexShrink: 1 }}>
      {formatHumanizedLocation(humanized)}
    </ActivityLocation>
  );
  if (!placeId || isInPlaceFeed) return name;

  const open = () => {
    Analytics.logEvent(Prefixes.LOCATION).select().sendWithParameters({ placeId, sourceId });
    // Pushed, since the feed of another place may be open below this screen.
    navigation.dispatch(StackActions.push(SignedInRoutes.LocationFeed, { locationId: placeId, humanized }));
  };
  return (
    <Touchable accessibilityRole="link" hitSlop={HIT_SLOP} onPress={open} style={{ flexShrink: 1 }}>
      {name}
    </Touchable>
  );
}

/** The line is lower than a touch target, and the name above it is a link too. */
const HIT_SLOP = { top: 2, bottom: 14 };
