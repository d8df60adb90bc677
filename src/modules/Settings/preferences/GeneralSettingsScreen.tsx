/*
 * Shows switches and a choice of feed that mirror the settings in the store. The screen holds no
 * state of its own: a change goes to saveSettings, and the new value comes back through the
 * selector. Each save carries only the setting that changed. The switches also log an analytics
 * event, while the choice of feed does not.
 */
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { NamedFeeds, Themes } from '@/model/entities';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { RadioGroup } from '@/shared/forms/RadioGroup';
import { SettingsGroup } from '@/shared/settings/SettingsGroup';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useAppSelector } from '@/store/hooks';
import { useSaveSettings } from '@/store/settings/saveSettings';

const texts = 'client.moreTab.settingsScreen.general';

/** Settings for display and for the start of the application. */
export function GeneralSettingsScreen() {
  const { isMetric, videoAutoplay, theme, preferredFeed } = useAppSelector((state) => state.settings);
  const saveSettings = useSaveSettings();
  const profile = Analytics.logEvent(Prefixes.PROFILE);

  /** The handler of each switch. */
  const change = {
    // The names of these methods must equal the keys of the options below, because optionsChanged
    // looks the handler up by key. A new switch needs both.
    isMetric(value: boolean) {
      // Nothing waits for the save, so the event below is logged whether or not the save succeeds.
      void saveSettings({ isMetric: value });
      profile.update_unit().sendWithParameters({ metric: String(value) });
    },
    videoAutoplay(value: boolean) {
      void saveSettings({ videoAutoplay: value });
      profile.update_autoplay().sendWithParameters({ autoplay: String(value) });
    },
    // The store holds a named theme, not a boolean. The switch is on only for Themes.dark, so any
    // other value shows as off, and switching off stores Themes.light.
    theme(isDark: boolean) {
      const chosen = isDark ? Themes.dark : Themes.light;
      void saveSettings({ theme: chosen });
      profile.update_theme().sendWithParameters({ theme: chosen });
    },
  };

  // The radio group falls back to NamedFeeds.COMBINED when the preferred feed is empty, so one
  // choice is marked before the rider has made any. The fallback is only shown, not saved.
  return (
    <ThemedScrollView>
      <SettingsGroup
        header={I18n.t(`${texts}.header`)}
        options={[
          {
            key: 'isMetric',
            title: I18n.t(`${texts}.metric.title`),
            description: I18n.t(`${texts}.metric.description`),
            selected: isMetric,
          },
          {
            key: 'videoAutoplay',
            title: I18n.t(`${texts}.autoplay.title`),
            description: I18n.t(`${texts}.autoplay.description`),
            selected: videoAutoplay,
          },
          {
            key: 'theme',
            title: I18n.t(`${texts}.darkmode.title`),
            description: I18n.t(`${texts}.darkmode.description`),
            selected: theme === Themes.dark,
          },
        ]}
        optionsChanged={(value, key) => change[key](value)}
      />
      <Feeds>
        <RadioGroup
          label={I18n.t(`${texts}.defaultFeedHeader`)}
          items={feeds.map(([value, name]) => ({
            value,
            label: I18n.t(`client.newsFeedTab.feedSelector.${name}.title`),
          }))}
          selected={preferredFeed.feed || NamedFeeds.COMBINED}
          onChange={(feed) => void saveSettings({ preferredFeed: { feed } })}
        />
      </Feeds>
    </ThemedScrollView>
  );
}

/** The feeds that can open at the start, with the keys of their texts. */
const feeds = [
  [NamedFeeds.COMBINED, 'recommended'],
  [NamedFeeds.LOCAL, 'local'],
  [NamedFeeds.FOLLOWING, 'following'],
  [NamedFeeds.GLOBAL, 'latest'],
] as const;

const Feeds = styled(View)({ padding: spacing(2) });
