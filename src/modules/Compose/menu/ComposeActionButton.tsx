/*
 * Assembles the floating menu from its entries. The post and video entries share one hook for
 * opening the composer, so both publish to the same destination, while the event and tracking
 * entries get nothing from here. An entry for the holiday mode comes first if the configuration
 * enables it.
 */
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import { ComposeButtonTooltip } from '@/modules/Consumables/ComposeButtonTooltip';
import { EventComposeButton } from '@/modules/Events/EventComposeButton';
import { TrackComposeButton } from '@/modules/Tracking/TrackComposeButton';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { PostComposeButton } from './PostComposeButton';
import { useOpenComposer } from './useOpenComposer';
import { VideoComposeButton } from './VideoComposeButton';

interface ComposeActionButtonProps {
  /** Where posts written with this button are published. */
  composeNavigationParamOverrides?: ComposeParams;
}

/** The floating button of the feed and of the rider's own profile, to write a post, share a video, and more. */
export function ComposeActionButton({ composeNavigationParamOverrides }: ComposeActionButtonProps) {
  const { HOLIDAY_TOGGLE_ENABLED } = useConfig();
  // `videoPost` is needed before there is a video, as the picker gets it as the parameters of its
  // form. `composeVideoPost` runs once the video is there, and waits for this screen to be focused
  // if another one has opened meanwhile.
  const { composePost, composeVideoPost, videoPost } = useOpenComposer(composeNavigationParamOverrides);

  return (
    <MultiActionButton
      renderComposeIcon={(plus) => (
        <ComposeButtonTooltip tooltip={TooltipKeys.FEED_SCREEN_COMPOSE_RIDE_TRACKING}>
          {plus}
        </ComposeButtonTooltip>
      )}
    >
      {HOLIDAY_TOGGLE_ENABLED && <GiftButton />}
      <EventComposeButton />
      <PostComposeButton onPress={composePost} />
      <VideoComposeButton onPress={composeVideoPost} post={videoPost} />
      <TrackComposeButton />
    </MultiActionButton>
  );
}

/**
 * A component of its own, so that the holiday context is read only when the entry is shown. Unlike
 * the post and video entries it passes no `label`, only one for accessibility.
 */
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
