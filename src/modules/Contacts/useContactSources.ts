import { useConfig } from '@/core/config/ConfigProvider';
import { ContactType } from '@/model/community';

/** Where riders can search for their friends. The configuration can disable each source, or both. */
export function useContactSources(): readonly ContactType[] {
  const { CONNECT_DEVICE_CONTACTS_ENABLED, CONNECT_FACEBOOK_CONTACTS_ENABLED } = useConfig();
  const isEnabled = {
    [ContactType.Device]: CONNECT_DEVICE_CONTACTS_ENABLED,
    [ContactType.Facebook]: CONNECT_FACEBOOK_CONTACTS_ENABLED,
  };
  return [ContactType.Device, ContactType.Facebook].filter((source) => isEnabled[source]);
}
