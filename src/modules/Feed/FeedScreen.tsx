import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { NamedFeeds } from '@/model/entities';
import { PopupCardKeys } from '@/model/guidance';
import { ComposeActionButton } from '@/modules/Compose/menu/ComposeActionButton';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { ConsumablePopupForm } from '@/modules/Consumables/ConsumablePopupForm';
import { useInvitePrompt } from '@/modules/Contacts/useInvitePrompt';
import { ActiveActivityHeader } from '@/modules/Tracking/ActiveActivityHeader';
import { startFirstContent } from '@/platform/firstContent';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { getTrackingTransparencyPermission } from '@/shared/permissions';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { useAppSelector } from '@/store/hooks';
import { Feed } from './Feed';
import { useFeedSelectionContext } from './FeedSelectionProvider';
import { homeFeeds } from './homeFeeds';
import { LocalFeed } from './LocalFeed';

/** Where a rider starts: the home feed of their choice. */
export function FeedScreen() {
  const profileId = useMyProfileId();
  const { selected } = useFeedSelectionContext();
  useOpeningPrompts();
  useFirstContentPriority(selected);
  return (
    <ActiveActivityHeader>
      <ThemedBackground>
        <HomeFeed key={selected} selected={selected} profileId={profileId} />
        <ComposeActionButton />
        <ConsumablePopupCard loadKey={PopupCardKeys.FEED_SCREEN_ONBOARDING} profileId={profileId} />
        <ConsumablePopupForm />
      </ThemedBackground>
    </ActiveActivityHeader>
  );
}

function HomeFeed({ selected, profileId }: { selected?: NamedFeeds; profileId: string }) {
  // The server's settings may prefer a feed that is none of these.
  const feed = homeFeeds.find((entry) => entry.feed === selected)?.feed ?? NamedFeeds.COMBINED;
  const list = { namespace: feed, active: true, contentContainerStyle: styles.aboveButton };
  if (feed === NamedFeeds.LOCAL) return <LocalFeed feed={feed} {...list} />;
  return <Feed feed={feed} profileId={profileId} {...list} />;
}

/** Delays work that can wait until the first posts are loaded, or until the rider opens another screen. */
function useFirstContentPriority(selected: string | undefined): void {
  const hasPosts = useAppSelector(({ feed }) => Boolean(selected && feed[selected]?.keys.length));
  const hasLeft = !useIsFocused();
  const endPriority = useRef(() => {});
  // A layout effect runs before the effects of other components that mount at the same time.
  useLayoutEffect(() => {
    endPriority.current = startFirstContent();
    return () => endPriority.current();
  }, []);
  useEffect(() => {
    if (hasPosts || hasLeft) endPriority.current();
  }, [hasPosts, hasLeft]);
}

/** When the application opens, asks for the permission to track, and now and then suggests to invite friends. */
function useOpeningPrompts(): void {
  const { INVITE_PROMPT_ENABLED } = useConfig();
  const promptForInvite = useInvitePrompt();
  const prompt = useEffectEvent(() => {
    Analytics.logEvent(Prefixes.SCREEN).loaded('feed').send();
    getTrackingTransparencyPermission().catch(logger.error);
    void promptForInvite();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the prompt may be turned on later
  useEffect(() => prompt(), [INVITE_PROMPT_ENABLED]);
}

const styles = StyleSheet.create({
  // Keeps the compose button from covering the last post.
  aboveButton: { paddingBottom: spacing(10) },
});
