/*
 * Shows the address book page in one of three forms: a spinner while the permission is unknown, a
 * card that asks for access, or the list. `useAddressBook` supplies the data and the actions, and
 * this code only arranges them. In the list, the matched riders and the progress of the search
 * form the header, and the contacts to invite are the rows below.
 */
import { I18n } from '@/localization';
import type { DeviceContact } from '@/platform/contacts';
import { VirtualList } from '@/platform/VirtualList';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { ContentContainer } from '@/shared/components/layout';
import { StyledSectionListHeader } from '@/shared/components/StyledSectionListHeader';
import { CenteredSpinner } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { Title4 } from '@/shared/typography';
import { ConnectCard } from './ConnectCard';
import { DeviceItem } from './DeviceItem';
import { Matches } from './Matches';
import { InlineLoader, SearchFailed } from './searchStates';
import { type MatchingState, useAddressBook } from './useAddressBook';

const texts = 'client.contacts.device';

/** The riders in the phone's address book, and the other contacts with buttons to invite them. */
export function Device() {
  const { permission, contacts, matches, matchingState, retry, connect } = useAddressBook();
  const namedContacts = sortByName(contacts);
  // Comes before the next check, so that a rider who has given access does not see the card flash
  // up.
  if (!permission) return <CenteredSpinner />;
  // Covers a refused and a blocked permission alike. The difference is left to `connect`.
  if (permission !== 'granted')
    return (
      <ConnectCard title={I18n.t(`${texts}.title`)} text={I18n.t(`${texts}.desc`)}>
        <PrimaryButton title={I18n.t(`${texts}.connectBtn`)} onPress={connect} />
      </ConnectCard>
    );
  return (
    <VirtualList
      data={namedContacts}
      keyExtractor={({ recordID }) => recordID}
      renderItem={({ item }) => <DeviceItem contact={item} />}
      ListHeaderComponent={
        <>
          <SectionHeader title={I18n.t(`${texts}.header.foundTitle`)} />
          <IngestStateMessaging state={matchingState} hasMatches={matches.length > 0} onRetry={retry} />
          <Matches riders={matches} source="device" />
          {namedContacts.length > 0 && <SectionHeader title={I18n.t(`${texts}.header.inviteTitle`)} />}
        </>
      }
      // Room to scroll the last row above the floating button.
      contentContainerStyle={{ paddingBottom: spacing(12) }}
    />
  );
}

/** Sorts by given name. Leaves out contacts without a name, which could not be told apart. */
function sortByName(contacts: readonly DeviceContact[]): readonly DeviceContact[] {
  // One collator for all: `localeCompare` would create one for each comparison.
  const { compare } = new Intl.Collator(I18n.getLocale().languageTag);
  // `filter` makes a new array, so `sort` does not reorder the one passed in. A contact with only
  // a family name has an empty given name and comes first: "Zoe", "" and "Albert" become "",
  // "Albert", "Zoe". Equal given names keep their order.
  return contacts
    .filter(({ givenName, familyName }) => givenName || familyName)
    .sort((a, b) => compare(a.givenName, b.givenName));
}

const SectionHeader = ({ title }: { title: string }) => (
  <StyledSectionListHeader>
    <Title4 role="heading">{title}</Title4>
  </StyledSectionListHeader>
);

interface IngestStateMessagingProps {
  state: MatchingState;
  hasMatches: boolean;
  onRetry: () => void;
}

/** The progress of the search for riders. */
function IngestStateMessaging({ state, hasMatches, onRetry }: IngestStateMessagingProps) {
  // A running or failed search is reported even if there are matches, since earlier ones are still
  // listed below the message.
  if (state === 'running') return <InlineLoader message={I18n.t(`${texts}.searching`)} />;
  if (state === 'failed') return <SearchFailed onRetry={onRetry} />;
  // From here on the search is neither running nor failed, so an empty result may be called "not
  // found".
  if (hasMatches) return null;
  return (
    <ContentContainer>
      <EmptyStateMainText mainText={I18n.t(`${texts}.notFound`)} />
    </ContentContainer>
  );
}
