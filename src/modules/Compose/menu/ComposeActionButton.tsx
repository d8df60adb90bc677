import { useNavigation } from '@react-navigation/native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ClientMediaType, PostType } from '@/model/entities';
import { TooltipKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { EventComposeButton } from '@/modules/Events/EventComposeButton';
import { TrackComposeButton } from '@/modules/Tracking/TrackComposeButton';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { PostComposeButton } from './PostComposeButton';
import { VideoComposeButton } from './VideoComposeButton';

interface ComposeActionButtonProps {
  /** Where the posts go that are begun here. */
  composeNavigationParamOverrides?: ComposeParams;
}

/** What a rider can begin from the feed and from the own profile. */
export function ComposeActionButton({ composeNavigationParamOverrides }: ComposeActionButtonProps) {
  const navigation = useNavigation();
  const { HOLIDAY_TOGGLE_ENABLED, GALLERY_MODE_TOGGLE_ENABLED } = useConfig();
  const compose = (params: ComposeParams) =>
    navigation.navigate(SignedInRoutes.Compose, {
      ...ownPost,
      ...composeNavigationParamOverrides,
      ...params,
    });
  const title = (kind: 'imagePost' | 'videoPost') =>
    I18n.t(`client.newsFeedTab.composeScreen.composeTypeTitle.${kind}`);

  return (
    <MultiActionButton
      renderComposeIcon={(plus) => (
        <ConsumableTooltip loadKey={TooltipKeys.FEED_SCREEN_COMPOSE_RIDE_TRACKING}>{plus}</ConsumableTooltip>
      )}
    >
      {HOLIDAY_TOGGLE_ENABLED && <GiftButton />}
      <EventComposeButton />
      <PostComposeButton
        onPress={() =>
          compose({
            composeTitle: title('imagePost'),
            defaultMediaType: GALLERY_MODE_TOGGLE_ENABLED ? ClientMediaType.image : ClientMediaType.gallery,
          })
        }
      />
      <VideoComposeButton onPress={(video) => compose({ ...video, composeTitle: title('videoPost') })} />
      <TrackComposeButton />
    </MultiActionButton>
  );
}

const ownPost: ComposeParams = {
  type: PostType.Post,
  locationId: null,
  disableDuplicatePost: false,
  disableShareableDropdown: false,
  parent: null,
};

function GiftButton() {
  const { toggle } = useHolidayContext();
  return (
    <ComposeButton
      name={ComposeButtonKeys.GIFT}
      icon={IconNames.Gifts}
      accessibilityLabel={I18n.t('client.components.composeButton.holidayMode')}
      onPress={toggle}
    />
  );
}
