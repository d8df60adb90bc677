/*
 * Renders the header button that opens a menu of home feeds, and the menu itself. One animated
 * progress value, from 0 to 1, drives the button's rotation, the panel's movement and the veil's
 * opacity, so they stay in step. A choice goes to the feed selection context, from which this
 * heading is also derived; the last entry leads to the preferences screen instead. Each way out of
 * the menu only sets the goal to closed, and the modal goes away when the spring has ended.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { IconNames } from '@/model/drawings';
import type { NamedFeeds } from '@/model/entities';
import { TooltipKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { spring } from '@/platform/motion';
import { Touchable } from '@/shared/components/Touchable';
import { ChevronDownIcon } from '@/shared/icons/fixedIcons';
import { Icon } from '@/shared/icons/Icon';
import { BareModal } from '@/shared/modals/BareModal';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body, BodySmall, Title4 } from '@/shared/typography';
import { useFeedSelectionContext } from './FeedSelectionProvider';
import { homeFeeds } from './homeFeeds';

/** The header's button that lets the rider choose the home feed. */
export function FeedSettingsHeaderIcon({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  const { selected, setSelected } = useFeedSelectionContext();
  // Undefined when the selected feed is not one of the home feeds, or when there is no provider.
  // The menu then lists every home feed.
  const current = homeFeeds.find(({ feed }) => feed === selected);
  // Dropping the missing title avoids a leading space: a feed titled "Local" gives "Local Feed" if
  // the tab is called "Feed", and no current feed gives just "Feed".
  const heading = [current?.title(), I18n.t('client.tabs.feed.title')].filter(Boolean).join(' ');

  // This is where the animation is heading, while isHidden decides whether the modal is on screen.
  // They differ during closing, when both are false.
  const [isOpen, setOpen] = useState(false);
  // The menu stays until its closing animation has ended.
  const [isHidden, setHidden] = useState(true);
  // Kept in state, so that the same animated value survives each render.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The callback uses the isOpen of the run that started the spring: after closing it is false,
    // so the modal is hidden; after opening it is true, so the modal stays.
    spring(progress, isOpen ? 1 : 0, physics, () => setHidden(!isOpen));
  }, [progress, isOpen]);
  const close = () => setOpen(false);

  // The modal has to be shown along with the start of the spring, or the opening movement would
  // not be seen.
  function open() {
    onPress?.();
    setHidden(false);
    setOpen(true);
  }

  // Without a provider there is no setSelected, and a press only logs the event and closes the
  // menu.
  function selectFeed(feed: NamedFeeds) {
    Analytics.logEvent(Prefixes.FEED).feed_select_v2().sendWithParameters({ feed });
    setSelected?.(feed);
    close();
  }

  function goToPreferences() {
    close();
    Analytics.logEvent(Prefixes.FEED).go_to_preferences().send();
    navigation.navigate(SignedInRoutes.GeneralStg);
  }

  // The current feed is missing from the entries because the heading already names it. Comparing
  // by identity works, as it was found in the same array. The view around the heading claims
  // touches, so that a press on the heading closes the menu too.
  return (
    <ConsumableTooltip loadKey={TooltipKeys.FILTER_FEED} placement="left" override={withoutShadow}>
      <FeedFilterIconButton label={heading} isOpen={isOpen} progress={progress} onPress={open} />
      <BareModal isOpen={!isHidden} shape="menu" label={heading} onClose={close} onPressOutside={close}>
        <Panel progress={progress}>
          <View onStartShouldSetResponder={() => true} onResponderRelease={close}>
            <Heading accessibilityRole="header">{heading}</Heading>
          </View>
          {homeFeeds
            .filter((entry) => entry !== current)
            .map(({ feed, icon, action, description }) => (
              <Entry
                key={feed}
                icon={icon}
                text={action()}
                description={description?.()}
                onPress={() => selectFeed(feed)}
              />
            ))}
          <Entry text={I18n.t('client.newsFeedTab.feedSelector.preferences')} onPress={goToPreferences} />
        </Panel>
      </BareModal>
    </ConsumableTooltip>
  );
}

const withoutShadow = { disableShadow: true };

/** Ends when the rest of the movement can't be seen any more: until then the menu takes all touches. */
const physics = { bounciness: 1, restDisplacementThreshold: 0.01, restSpeedThreshold: 0.1 };

interface MenuProgress {
  /** From 0, closed, to 1, open. */
  progress: Animated.Value;
}

interface FeedFilterIconButtonProps extends MenuProgress {
  label: string;
  isOpen: boolean;
  onPress: () => void;
}

function FeedFilterIconButton({ label, isOpen, progress, onPress }: FeedFilterIconButtonProps) {
  // Halfway, at 0.5, the icon is turned by 22.5 degrees.
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} aria-expanded={isOpen} onPress={onPress}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <ChevronDownIcon />
      </Animated.View>
    </Touchable>
  );
}

/** Grows out of the header's right end, over a veil that leaves the header clear. */
function Panel({ progress, children }: MenuProgress & { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // Maps progress to an offset that shrinks to 0 as the menu opens.
  const from = (distance: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  // On a window 400 wide, the panel starts 320 to the right, 92 up and at scale 0; at 0.5 it is
  // 160 to the right, 46 up and at half size. The scale comes last, so that it doesn't shrink the
  // offsets.
  const transform = [{ translateX: from(0.8 * width) }, { translateY: from(-92) }, { scale: progress }];
  // Neither the area nor the veil takes touches, so a press beside the panel can reach what lies
  // behind and close the menu. With buttons 50 high, an offset of 46 starts the area 4 points
  // above their lower edge. The panel may shrink, so a long menu scrolls within the space that is
  // left.
  return (
    <Area pointerEvents="box-none" style={{ top: top + HEADER_BUTTONS_TOP + 46 }}>
      <Veil pointerEvents="none" style={{ opacity: progress }} />
      <Animated.View style={{ flexShrink: 1, transform }}>
        <Surface>{children}</Surface>
      </Animated.View>
    </Area>
  );
}

/** The header's buttons are 50 points high. */
const HEADER_BUTTONS_TOP = (NAVIGATION_HEADER_HEIGHT - 50) / 2;

/**
 * The icon and the description are optional: the entry for the preferences has neither.
 */
interface EntryProps {
  icon?: IconNames;
  text: string;
  description?: string;
  onPress: () => void;
}

function Entry({ icon, text, description, onPress }: EntryProps) {
  const { textDefault } = useTheme();
  return (
    <Line accessibilityRole="button" onPress={onPress}>
      {icon && <Icon name={icon} size={36} color={textDefault} />}
      <Texts>
        <Body mb={0}>{text}</Body>
        {description && <Description>{description}</Description>}
      </Texts>
    </Line>
  );
}

/**
 * Clips the panel while it moves in from above and from the right, so that it isn't drawn over the
 * header.
 */
const Area = styled(View)({ position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' });
const Veil = styled(Animated.View)((theme) => ({
  ...StyleSheet.absoluteFill,
  backgroundColor: withAlpha(theme.background, '70'),
}));
/**
 * A scroll view grows by default. Without growth it is only as high as its entries, and the veil
 * remains visible below.
 */
const Surface = styled(ScrollView)((theme) => ({
  flexGrow: 0,
  paddingBottom: spacing(1),
  borderBottomLeftRadius: spacing(2),
  borderBottomRightRadius: spacing(2),
  backgroundColor: theme.background,
}));
const Heading = styled(Title4)({ paddingHorizontal: spacing(2), paddingVertical: spacing(1) });
const Line = styled(Touchable)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1.5),
  minHeight: spacing(7),
  paddingHorizontal: spacing(2),
  paddingVertical: spacing(1),
});
/**
 * Takes the width beside the icon, so that a long description wraps instead of running off the
 * line.
 */
const Texts = styled(View)({ flex: 1 });
const Description = styled(BodySmall)((theme) => ({ marginBottom: 0, color: theme.textLowContrast }));
