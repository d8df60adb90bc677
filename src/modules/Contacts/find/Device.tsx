import { View } from 'react-native';
import { I18n } from '@/localization';
import type { DeviceContact } from '@/platform/contacts';
import { RowList } from '@/platform/RowList';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { CenteredXY, ContentContainer } from '@/shared/components/layout';
import { StyledSectionListHeader } from '@/shared/components/sectionLists';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, Title4 } from '@/shared/typography';
import type { SavingStatus } from '../contactsSlice';
import { ConnectCard } from './ConnectCard';
import { DeviceItem } from './DeviceItem';
import { InlineLoader } from './InlineLoader';
import { Matches } from './Matches';
import { useAddressBook } from './useAddressBook';

const texts = 'client.contacts.device';

/** The riders in the phone's address book, and those who could become some. */
export function Device() {
  const { permission, contacts, matches, status, retry, connect } = useAddressBook();
  if (!permission)
    return (
      <CenteredXY>
        <ThemedActivityIndicator />
      </CenteredXY>
    );
  if (permission !== 'granted')
    return (
      <ConnectCard title={I18n.t(`${texts}.title`)} text={I18n.t(`${texts}.desc`)}>
        <PrimaryButton title={I18n.t(`${texts}.connectBtn`)} onPress={connect} />
      </ConnectCard>
    );
  return (
    <RowList
      data={inOrder(contacts)}
      keyExtractor={({ recordID }) => recordID}
      renderItem={({ item }) => <DeviceItem contact={item} />}
      ListHeaderComponent={
        <>
          <SectionHeader title={I18n.t(`${texts}.header.foundTitle`)} />
          <Progress status={status} hasMatches={matches.length > 0} onRetry={retry} />
          <Matches riders={matches} source="device" />
          <SectionHeader title={I18n.t(`${texts}.header.inviteTitle`)} />
        </>
      }
      // The last row can be reached below the floating button.
      contentContainerStyle={{ paddingBottom: spacing(12) }}
    />
  );
}

/** By given name. Who has no name can't be told from others. */
const inOrder = (contacts: readonly DeviceContact[]) =>
  contacts
    .filter(({ givenName, familyName }) => givenName || familyName)
    .sort((a, b) => a.givenName.localeCompare(b.givenName, I18n.getLocale().languageTag));

const SectionHeader = ({ title }: { title: string }) => (
  <StyledSectionListHeader>
    <Title4 role="heading">{title}</Title4>
  </StyledSectionListHeader>
);

interface ProgressProps {
  status: SavingStatus;
  hasMatches: boolean;
  onRetry: () => void;
}

/** How far the search for riders is. */
function Progress({ status, hasMatches, onRetry }: ProgressProps) {
  if (status === 'saving') return <InlineLoader message={I18n.t(`${texts}.searching`)} />;
  if (status === 'failed')
    return (
      <Failed>
        <FailedText>{I18n.t(`${texts}.ingestError`)}</FailedText>
        <PrimaryButton
          size="sm"
          title={I18n.t('client.components.responseErrors.reload')}
          onPress={onRetry}
        />
      </Failed>
    );
  if (hasMatches) return null;
  return (
    <ContentContainer>
      <EmptyStateMainText mainText={I18n.t(`${texts}.notFound`)} />
    </ContentContainer>
  );
}

const Failed = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  padding: spacing(2),
});
const FailedText = styled(Body)({ flex: 1, marginBottom: 0 });
