import { I18n } from '@/localization';
import { channelKeyToParts } from '@/model/channels';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { SettingsGroup } from '@/shared/settings/SettingsGroup';
import { useAppSelector } from '@/store/hooks';
import { useSaveSettings } from '@/store/settings/saveSettings';

/** The channels that are about no single club, post or event, by their keys. */
const configurable = [
  'followers',
  'messages',
  'comments',
  'likes',
  'event-scheduling',
  'event-recommendations',
  'club',
] as const;

/** What the rider wants to be told about. */
export function NotificationSettingsScreen() {
  const channels = useAppSelector((state) => state.settings.channels);
  const saveSettings = useSaveSettings();
  const options = configurable.map((key) => ({
    key,
    title: I18n.t(`client.moreTab.settingsScreen.notifications.${key}.title`),
    description: I18n.t(`client.moreTab.settingsScreen.notifications.${key}.description`),
    // Riders hear of everything until they say otherwise.
    selected: channels[key]?.subscribed !== false,
  }));

  return (
    <ThemedScrollView>
      <SettingsGroup
        header={I18n.t('client.moreTab.settingsScreen.notificationsHeader')}
        options={options}
        optionsChanged={(subscribed, key) =>
          void saveSettings({ channels: { [key]: { ...channelKeyToParts(key), subscribed } } })
        }
        globalToggle
        globalToggleSelected={options.some(({ selected }) => selected)}
        globalToggleChange={(subscribed) => {
          const all = configurable.map((key) => [key, { ...channels[key], subscribed }]);
          void saveSettings({ channels: Object.fromEntries(all) });
        }}
      />
    </ThemedScrollView>
  );
}
