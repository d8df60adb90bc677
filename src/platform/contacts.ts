export interface DeviceContact {
  readonly recordID: string;
  readonly givenName: string;
  readonly familyName: string;
  readonly emailAddresses: readonly { readonly email: string }[];
  readonly phoneNumbers: readonly { readonly number: string }[];
}

/** The whole address book. Needs the permission to read it. */
export async function getContacts(): Promise<DeviceContact[]> {
  // Loaded here, since the package can't be imported in tests.
  const { Contact, ContactField } = require('expo-contacts') as typeof import('expo-contacts');
  const contacts = await Contact.getAllDetails([
    ContactField.GIVEN_NAME,
    ContactField.FAMILY_NAME,
    ContactField.EMAILS,
    ContactField.PHONES,
  ]);
  return contacts.map(({ id, givenName, familyName, emails, phones }) => ({
    recordID: id,
    givenName: givenName ?? '',
    familyName: familyName ?? '',
    emailAddresses: (emails ?? []).flatMap(({ address }) => (address ? { email: address } : [])),
    phoneNumbers: (phones ?? []).flatMap(({ number }) => (number ? { number } : [])),
  }));
}
