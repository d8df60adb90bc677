/*
 * Shows one switch for each kind of club notification and one that controls them together. The
 * state comes from the channel settings in the store, looked up by a channel built from the kind
 * and the club id. Changes go out through saveSettings, so the switches keep no state of their
 * own.
 */
import { I18n } from '@/localization';
import { channels } from '@/model/channels';
import { ChannelDomains, ChannelQualifiers } from '@/model/notifications';
import { SettingsGroup } from '@/shared/settings/SettingsGroup';
import { useAppSelector } from '@/store/hooks';
import { useSaveSettings } from '@/store/settings/saveSettings';

const { posts, membership } = ChannelQualifiers;
/** The kinds of notifications about a club. */
const qualifiers = [posts, membership] as const;
type Qualifier = (typeof qualifiers)[number];

/** Switches for the notifications about a club. */
export function NotificationSettings({ clubId }: { clubId: string }) {
  const settings = useAppSelector((state) => state.settings.channels);
  const saveSettings = useSaveSettings();
  // With nothing stored for posts, the fallback turns that switch on; a stored entry with
  // subscribed false turns it off.
  const options = qualifiers.map((key) => ({
    key,
    title: I18n.t(`client.clubs.clubInfoScreen.unsubscribeAction.${key}`),
    description: I18n.t(`client.clubs.clubInfoScreen.unsubscribeAction.${key}Details`),
    // Notifications are on by default.
    selected: (settings[channels.club[key](clubId)] ?? { subscribed: true }).subscribed === true,
  }));

  // Builds settings keyed by channel: toChannels(false, posts) gives a single entry for this
  // club's posts, with subscribed set to false.
  const toChannels = (subscribed: boolean, ...chosen: readonly Qualifier[]) =>
    Object.fromEntries(
      chosen.map((qualifier) => [
        channels.club[qualifier](clubId),
        { domain: ChannelDomains.club, entityId: clubId, qualifiers: [qualifier], subscribed },
      ]),
    );

  // The common switch is on as soon as one kind is. With posts off and membership on it shows as
  // on, and switching it off unsubscribes from both.
  return (
    <SettingsGroup
      header={I18n.t('client.moreTab.settingsScreen.notificationsHeader')}
      options={options}
      optionsChanged={(subscribed, qualifier) =>
        void saveSettings({ channels: { ...settings, ...toChannels(subscribed, qualifier) } })
      }
      globalToggle
      globalToggleSelected={options.some(({ selected }) => selected)}
      globalToggleChange={(subscribed) =>
        void saveSettings({ channels: toChannels(subscribed, ...qualifiers) })
      }
    />
  );
}
