/*
 * Shows a switch for each configurable channel and one for all of them together. Both kinds of
 * change build a new channels object from the one in the store and save it whole, so a single
 * switch sends its neighbours along with it.
 */
import { I18n } from '@/localization';
import { channelKeyToParts } from '@/model/channels';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { SettingsGroup } from '@/shared/settings/SettingsGroup';
import { useAppSelector } from '@/store/hooks';
import { useSaveSettings } from '@/store/settings/saveSettings';

/** The keys of the channels that don't belong to a single club, post or event. */
const configurable = [
  'followers',
  'messages',
  'comments',
  'likes',
  'event-scheduling',
  'event-recommendations',
  'club',
] as const;

/** Lets the rider choose which notifications they get. */
export function NotificationSettingsScreen() {
  const channels = useAppSelector((state) => state.settings.channels);
  const saveSettings = useSaveSettings();
  const options = configurable.map((key) => ({
    key,
    title: I18n.t(`client.moreTab.settingsScreen.notifications.${key}.title`),
    description: I18n.t(`client.moreTab.settingsScreen.notifications.${key}.description`),
    // Riders are subscribed to every channel by default.
    selected: channels[key]?.subscribed !== false,
  }));

  return (
    <ThemedScrollView>
      <SettingsGroup
        header={I18n.t('client.moreTab.settingsScreen.notificationsHeader')}
        options={options}
        optionsChanged={(subscribed, key) => {
          // Channels without an entry in the store are left out here instead of being sent as
          // undefined. So are channels in the store that are not configurable.
          const known = configurable.flatMap((name) => (channels[name] ? [[name, channels[name]]] : []));
          // Splits the key into its parts: "event-scheduling" gives the domain "event" and the
          // qualifier ["scheduling"]. Spread last below, this entry replaces the old one.
          const changed = { [key]: { ...channelKeyToParts(key), subscribed } };
          void saveSettings({ channels: { ...Object.fromEntries(known), ...changed } });
        }}
        globalToggle
        globalToggleSelected={options.some(({ selected }) => selected)}
        globalToggleChange={(subscribed) => {
          // Covers each configurable channel, including those without an entry yet, since these
          // count as subscribed until an entry says otherwise.
          const all = configurable.map((key) => [key, { ...channels[key], subscribed }]);
          void saveSettings({ channels: Object.fromEntries(all) });
        }}
      />
    </ThemedScrollView>
  );
}
