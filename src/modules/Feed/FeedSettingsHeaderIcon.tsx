import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { NamedFeeds } from '@/model/entities';
import { TooltipKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { Entrance } from '@/platform/Entrance';
import { animate } from '@/platform/motion';
import { Touchable } from '@/shared/components/Touchable';
import { ChevronDownIcon } from '@/shared/icons/fixedIcons';
import { Icon } from '@/shared/icons/Icon';
import { BareModal } from '@/shared/modals/BareModal';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body, BodySmall, Title4 } from '@/shared/typography';
import { useFeedSelectionContext } from './FeedSelectionProvider';
import { homeFeeds } from './homeFeeds';

/** The header's button that lets the rider choose the home feed. */
export function FeedSettingsHeaderIcon({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  const { selected, setSelected } = useFeedSelectionContext();
  const [isOpen, setIsOpen] = useState(false);
  const current = homeFeeds.find(({ feed }) => feed === selected);
  const heading = current
    ? I18n.t('client.newsFeedTab.feedSelector.heading', { feed: current.title() })
    : I18n.t('client.tabs.feed.title');
  const close = () => setIsOpen(false);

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

  return (
    <ConsumableTooltip loadKey={TooltipKeys.FILTER_FEED} placement="left" override={withoutShadow}>
      <FeedFilterIconButton
        label={heading}
        isOpen={isOpen}
        onPress={() => {
          onPress?.();
          setIsOpen(true);
        }}
      />
      <BareModal isOpen={isOpen} shape="menu" label={heading} onClose={close} onPressOutside={close}>
        <Panel>
          <Heading accessibilityRole="header">{heading}</Heading>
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
          <Entry
            icon={IconNames.Gear}
            text={I18n.t('client.newsFeedTab.feedSelector.preferences')}
            onPress={goToPreferences}
          />
        </Panel>
      </BareModal>
    </ConsumableTooltip>
  );
}

const withoutShadow = { disableShadow: true };

interface FeedFilterIconButtonProps {
  label: string;
  isOpen: boolean;
  onPress: () => void;
}

function FeedFilterIconButton({ label, isOpen, onPress }: FeedFilterIconButtonProps) {
  const [rotation] = useState(() => new Animated.Value(0));
  useEffect(() => animate(rotation, isOpen ? 1 : 0, ROTATION_MS), [isOpen, rotation]);
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} aria-expanded={isOpen} onPress={onPress}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <ChevronDownIcon />
      </Animated.View>
    </Touchable>
  );
}

const ROTATION_MS = 250;

/** Slides out below the header. */
function Panel({ children }: { children: React.ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <Entrance y={-spacing(3)} fadesIn style={{ marginTop: top + NAVIGATION_HEADER_HEIGHT, flexShrink: 1 }}>
      <Surface>{children}</Surface>
    </Entrance>
  );
}

interface EntryProps {
  icon: IconNames;
  text: string;
  description?: string;
  onPress: () => void;
}

function Entry({ icon, text, description, onPress }: EntryProps) {
  const { textDefault } = useTheme();
  return (
    <Line accessibilityRole="button" onPress={onPress}>
      <Icon name={icon} size={36} color={textDefault} />
      <Texts>
        <Body mb={0}>{text}</Body>
        {description && <Description>{description}</Description>}
      </Texts>
    </Line>
  );
}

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
const Texts = styled(View)({ flex: 1 });
const Description = styled(BodySmall)((theme) => ({ marginBottom: 0, color: theme.textLowContrast }));
