import { I18n } from '@/localization';
import { channels } from '@/model/channels';
import { ChannelDomains, ChannelQualifiers } from '@/model/notifications';
import { SettingsGroup } from '@/shared/settings/SettingsGroup';
import { useChoose } from '@/store/choices';
import { useAppSelector } from '@/store/hooks';
import { channel } from '@/store/settings/settingChoices';

const { posts, membership } = ChannelQualifiers;
/** What riders can be told about a club. */
const qualifiers = [posts, membership] as const;
type Qualifier = (typeof qualifiers)[number];

/** Which news of a club the rider wants to hear. */
export function NotificationSettings({ clubId }: { clubId: string }) {
  const settings = useAppSelector((state) => state.settings.channels);
  const choose = useChoose();
  const options = qualifiers.map((key) => ({
    key,
    title: I18n.t(`client.clubs.clubInfoScreen.unsubscribeAction.${key}`),
    description: I18n.t(`client.clubs.clubInfoScreen.unsubscribeAction.${key}Details`),
    // Riders hear of everything until they say otherwise.
    selected: (settings[channels.club[key](clubId)] ?? { subscribed: true }).subscribed === true,
  }));

  function subscribe(subscribed: boolean, qualifier: Qualifier) {
    const name = channels.club[qualifier](clubId);
    const setting = { domain: ChannelDomains.club, entityId: clubId, qualifiers: [qualifier], subscribed };
    void choose(channel(name), { channels: { [name]: setting } });
  }

  return (
    <SettingsGroup
      header={I18n.t('client.moreTab.settingsScreen.notificationsHeader')}
      options={options}
      optionsChanged={subscribe}
      globalToggle
      globalToggleSelected={options.some(({ selected }) => selected)}
      globalToggleChange={(subscribed) => {
        for (const qualifier of qualifiers) subscribe(subscribed, qualifier);
      }}
    />
  );
}
