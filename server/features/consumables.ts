import { ActionTypes } from '../../src/model/commands';
import { IconNames, ImageNames } from '../../src/model/drawings';
import {
  ConsumableType,
  PopupCardKeys,
  PopupFormKeys,
  PopupRowType,
  TooltipKeys,
} from '../../src/model/guidance';
import type { Consumable } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { readQuery } from '../core/query';

export const consumables: Feature = {
  requests: {
    'GET api/v1/consumables': ({ rider, query, services }) => {
      const types = [readQuery(query).consumableTypes].flat();
      const seen = services.tables.seenConsumables.get(rider) ?? [];
      return { data: catalogue.filter(({ key, type }) => types.includes(type) && !seen.includes(key)) };
    },
  },
  commands: {
    [ActionTypes.VIEW_CONSUMABLE]: ({ key }, { rider, services: { tables } }) => {
      const seen = tables.seenConsumables.get(rider) ?? [];
      if (catalogue.some((consumable) => consumable.key === key) && !seen.includes(asText(key)))
        tables.seenConsumables.put(rider, [...seen, asText(key)]);
    },
  },
};

interface Card {
  readonly image: ImageNames;
  readonly title: string;
  readonly body: string;
  readonly items: readonly (readonly [icon: IconNames, text: string])[];
  readonly action: string;
  readonly routeName?: SignedInRoutes;
}

const card = (key: PopupCardKeys, { image, title, body, items, action, routeName }: Card) => ({
  key,
  type: ConsumableType.POPUPCARD as const,
  data: {
    rows: [
      { type: PopupRowType.HERO as const, backgroundImage: image },
      { type: PopupRowType.TEXT as const, title, body },
      { type: PopupRowType.LIST as const, items: items.map(([icon, text]) => ({ icon, text })) },
      { type: PopupRowType.ACTION as const, actions: [{ text: action, routeName }] },
    ],
  },
});

const tooltip = (key: string, text: string) => ({
  key,
  type: ConsumableType.TOOLTIP as const,
  data: { text },
});

/** What riders who have been here for a while have seen: the forms may still ask them something. */
export const knownToAll: readonly string[] = [
  ...Object.values(PopupCardKeys),
  TooltipKeys.FILTER_FEED,
  TooltipKeys.FEED_SCREEN_COMPOSE_RIDE_TRACKING,
];

/**
 * Every hint, the most urgent first. Each screen shows one at a time, so its card comes before its tooltips, and
 * the form, which may be switched off and then never makes room, after them.
 */
const catalogue: readonly Consumable[] = [
  card(PopupCardKeys.FEED_SCREEN_ONBOARDING, {
    image: ImageNames.HomeSplash,
    title: 'Connect with thousands of riders today.',
    body: 'Introduce yourself to the Community! Create video or image posts.  Send private messages and manage your notifications.',
    items: [
      [IconNames.Pencil, 'Create Posts'],
      [IconNames.Messages, 'Send Messages'],
      [IconNames.Bell, 'Manage Notifications'],
    ],
    action: 'Create a post',
    routeName: SignedInRoutes.Compose,
  }),
  card(PopupCardKeys.PROFILE_SCREEN_ONBOARDING, {
    image: ImageNames.ProfileSplash,
    title: 'Show off your motorcycle life.',
    body: 'Share your motorcycle life with the community by adding a bike to your garage, your rider bio and more.',
    items: [
      [IconNames.Bike, 'Garage'],
      [IconNames.Text, 'Bio'],
      [IconNames.More, 'More'],
    ],
    action: 'Complete your profile',
    routeName: SignedInRoutes.Bio,
  }),
  card(PopupCardKeys.CLUBS_SCREEN_ONBOARDING, {
    image: ImageNames.ClubsSplash,
    title: 'Join or create a BRUMO club',
    body: "With over 5,000 clubs there's one for every rider.",
    items: [
      [IconNames.Search, 'Search'],
      [IconNames.Club, 'Join'],
      [IconNames.Plus, 'Create'],
    ],
    action: 'Find a Club',
  }),
  card(PopupCardKeys.SEARCH_SCREEN_ONBOARDING, {
    image: ImageNames.SearchSplash,
    title: 'Find your crew.',
    body: 'Easily search for riders, locations and hashtags to connect with thousands of riders today.',
    items: [
      [IconNames.Wheel, 'Riders'],
      [IconNames.Location, 'Locations'],
      [IconNames.Hashtag, 'Hashtags'],
    ],
    action: 'Search now',
  }),
  card(PopupCardKeys.DISCOVERY_SCREEN_ONBOARDING, {
    image: ImageNames.ExploreSplash,
    title: 'Find rides and events in your local community',
    body: "It's never been easier to meet up with local riders and explore events happening near you or around the globe.",
    items: [
      [IconNames.Event, 'Join Events'],
      [IconNames.Plus, 'Create Events'],
      // The application has no text of its own for this one.
      [IconNames.Map, 'See the Map'],
    ],
    action: 'Explore now',
  }),
  // The application has no text of its own for this one.
  tooltip('tab-nav/map', 'Rides and events near you are on this map'),
  tooltip(TooltipKeys.FILTER_FEED, 'Choose a different feed to view'),
  tooltip(TooltipKeys.FEED_SCREEN_COMPOSE_RIDE_TRACKING, 'NEW - Track and Share your ride!'),
  tooltip(
    TooltipKeys.DISCOVERY,
    'Now you can easily search for a hashtag or location with the new Search and Discovery!',
  ),
  {
    key: PopupFormKeys.FEEDBACK_V2,
    type: ConsumableType.POPUPFORM as const,
    data: { config: { formUrl: 'TYPEFORM_URL_FEEDBACK', formIsEnabled: 'FEEDBACK_FORM_ENABLED' } },
  },
  tooltip(TooltipKeys.DISCOVER_SCREEN_SEARCH_FILTER, 'You can now filter riders by riding style!'),
  tooltip(TooltipKeys.COMPOSE_SCREEN_HASHTAGS, 'Add hashtags to your post'),
  tooltip(TooltipKeys.COMPOSE_SCREEN_MENTIONS, '@mention other riders in your post'),
  tooltip(TooltipKeys.COMPOSE_SCREEN_LOCATIONS, 'Add a location'),
  tooltip(TooltipKeys.CLUBS_SCREEN_COMPOSE, 'Start a club'),
  tooltip(
    TooltipKeys.CLUB_SCREEN_MUTE_NOTIFICATIONS,
    'Receiving too many notifications from this club? Go here to set your preferences',
  ),
  tooltip(
    TooltipKeys.NOTIFICATIONS_SCREEN_DELETE_NOTIFICATION,
    'You can now swipe left on a notification to delete it',
  ),
].map((consumable, index, all) => ({ ...consumable, priority: all.length - index }));
