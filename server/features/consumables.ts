/*
 * Serves the hints that introduce the application to a rider, and remembers which ones the rider
 * has seen. Each request builds the full list in the reader's language and then filters it by the
 * requested types and the seen keys. Viewing a hint adds its key to the rider's row in
 * seenConsumables, which the next request reads. The order of the list sets the priorities, so
 * moving an entry changes what is shown first.
 */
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
import { type Texts, textsIn } from '../core/texts';

export const consumables: Feature = {
  requests: {
    'GET api/v1/consumables': ({ rider, query, services, texts }) => {
      // One type may arrive as a single value and several as an array; flat turns both into a
      // list. Without the parameter the list holds only undefined, which matches no hint.
      const types = [readQuery(query).consumableTypes].flat();
      const seen = services.tables.seenConsumables.get(rider) ?? [];
      return { data: hintsIn(texts).filter(({ key, type }) => types.includes(type) && !seen.includes(key)) };
    },
  },
  commands: {
    [ActionTypes.VIEW_CONSUMABLE]: ({ key }, { rider, services: { tables } }) => {
      // A rider without a row has seen nothing yet.
      const seen = tables.seenConsumables.get(rider) ?? [];
      // Only keys of existing hints are stored, and each once, so the row cannot grow beyond the
      // number of hints. English serves here because the keys are the same in every language.
      if (hintsIn(textsIn('en')).some((consumable) => consumable.key === key) && !seen.includes(asText(key)))
        tables.seenConsumables.put(rider, [...seen, asText(key)]);
    },
  },
};

/** The hints that long-standing riders have already seen. Surveys are not among them. */
export const seenByEverybody: readonly string[] = [
  ...Object.values(PopupCardKeys),
  TooltipKeys.FILTER_FEED,
  TooltipKeys.FEED_SCREEN_COMPOSE_RIDE_TRACKING,
];

/**
 * All hints, the most urgent first. A screen shows one at a time: first its introduction card, then its tooltips. The
 * survey comes last, because it may be switched off, and would then block the hints after it.
 */
function hintsIn({ consumables: { popupCards, tooltips }, hints }: Texts): readonly Consumable[] {
  // Builds a card of four rows: picture, text, list and one button. The generic key ties the icons
  // to the texts of that very card, so a list with another number of items does not compile.
  const card = <Key extends PopupCardKeys>(
    key: Key,
    backgroundImage: ImageNames,
    icons: Readonly<Record<keyof (typeof popupCards)[Key]['list'], IconNames>>,
    routeName?: SignedInRoutes,
    /** Items that the application's catalogue lacks. */
    others: readonly { readonly icon: IconNames; readonly text: string }[] = [],
  ) => {
    const { textRow, list, actions } = popupCards[key];
    // Texts and icons are paired by position, and the extra items follow. The discovery card gets
    // Event for text 0, Plus for text 1, and then the Map item from others.
    const items = [
      ...Object.entries(list).map(([item, text]) => ({ icon: icons[item as keyof typeof list], text })),
      ...others,
    ];
    return {
      key,
      type: ConsumableType.POPUPCARD as const,
      data: {
        rows: [
          { type: PopupRowType.HERO as const, backgroundImage },
          { type: PopupRowType.TEXT as const, ...textRow },
          { type: PopupRowType.LIST as const, items },
          { type: PopupRowType.ACTION as const, actions: [{ text: actions[0], routeName }] },
        ],
      },
    };
  };
  // Takes any key and text, for a tooltip that is not in the catalogue, such as 'tab-nav/map'. The
  // function below accepts only catalogue keys.
  const tooltipOf = (key: string, text: string) => ({
    key,
    type: ConsumableType.TOOLTIP as const,
    data: { text },
  });
  const tooltip = (key: keyof typeof tooltips) => tooltipOf(key, tooltips[key]);

  // Priorities are counted down from the length: of these 17 hints the first gets 17 and the last
  // 1. They are set before the request filters the list, so seen hints leave gaps but the order
  // holds.
  return [
    card(
      PopupCardKeys.FEED_SCREEN_ONBOARDING,
      ImageNames.HomeSplash,
      [IconNames.Pencil, IconNames.Messages, IconNames.Bell],
      SignedInRoutes.Compose,
    ),
    card(
      PopupCardKeys.PROFILE_SCREEN_ONBOARDING,
      ImageNames.ProfileSplash,
      [IconNames.Bike, IconNames.Text, IconNames.More],
      SignedInRoutes.Bio,
    ),
    card(PopupCardKeys.CLUBS_SCREEN_ONBOARDING, ImageNames.ClubsSplash, [
      IconNames.Search,
      IconNames.Club,
      IconNames.Plus,
    ]),
    card(PopupCardKeys.SEARCH_SCREEN_ONBOARDING, ImageNames.SearchSplash, [
      IconNames.Wheel,
      IconNames.Location,
      IconNames.Hashtag,
    ]),
    card(
      PopupCardKeys.DISCOVERY_SCREEN_ONBOARDING,
      ImageNames.ExploreSplash,
      [IconNames.Event, IconNames.Plus],
      undefined,
      [{ icon: IconNames.Map, text: hints.seeTheMap }],
    ),
    tooltipOf('tab-nav/map', hints.eventsTab),
    tooltip(TooltipKeys.FILTER_FEED),
    tooltip(TooltipKeys.FEED_SCREEN_COMPOSE_RIDE_TRACKING),
    tooltip(TooltipKeys.DISCOVERY),
    {
      key: PopupFormKeys.FEEDBACK_V2,
      type: ConsumableType.POPUPFORM as const,
      data: { config: { formUrl: 'TYPEFORM_URL_FEEDBACK', formIsEnabled: 'FEEDBACK_FORM_ENABLED' } },
    },
    tooltip(TooltipKeys.DISCOVER_SCREEN_SEARCH_FILTER),
    tooltip(TooltipKeys.COMPOSE_SCREEN_HASHTAGS),
    tooltip(TooltipKeys.COMPOSE_SCREEN_MENTIONS),
    tooltip(TooltipKeys.COMPOSE_SCREEN_LOCATIONS),
    tooltip(TooltipKeys.CLUBS_SCREEN_COMPOSE),
    tooltip(TooltipKeys.CLUB_SCREEN_MUTE_NOTIFICATIONS),
    tooltip(TooltipKeys.NOTIFICATIONS_SCREEN_DELETE_NOTIFICATION),
  ].map((hint, index, all) => ({ ...hint, priority: all.length - index }));
}
