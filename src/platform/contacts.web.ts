import type { DeviceContact, getContacts as GetContacts } from './contacts';

/**
 * Browsers have no address book, so these are invented contacts. Two of them are riders of the demo
 * community.
 */
const people = [
  ['Hanna', 'Brockmann', 'hanna.brockmann@example.com', '+49 000 0000001'],
  ['Tomás', 'Villalba', 'tomas@brumo.example', '+34 000 000 002'],
  ['Greta', 'Olofsson', 'greta.olofsson@example.com', '+46 00 000 00 03'],
  ['Jacek', 'Wilczur', 'jacek.wilczur@example.com', '+48 000 000 004'],
  ['Amélie', 'Rochefort', 'amelie.rochefort@example.com', '+33 0 00 00 00 05'],
  ['Lena', '', 'lena@brumo.example', '+49 000 0000006'],
] as const;

export const getContacts: typeof GetContacts = async () =>
  people.map(
    ([givenName, familyName, email, number], index): DeviceContact => ({
      recordID: String(index + 1),
      givenName,
      familyName,
      emailAddresses: [{ email }],
      phoneNumbers: [{ number }],
    }),
  );
