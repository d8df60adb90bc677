/*
 * Renders one contact with a mail button and a message button, each present only if the contact
 * has such an address. A tap picks the address, through an action sheet if there are several, and
 * then starts the shared `invite` task. The task creates a link for the rider, puts it into the
 * text and opens the resulting URL, which hands the message over to another application.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { DeviceContact } from '@/platform/contacts';
import { openURL } from '@/platform/links';
import { IconButton } from '@/shared/components/IconButton';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { getCrossPlatformEmailLink, getCrossPlatformSMSLink } from '@/shared/utilities/links';
import { withName } from '@/shared/utilities/names';
import { generateInviteLink, type ReferralContext } from '../invite/generateInviteLink';

const texts = 'client.contacts.device';
const contactsEvent = Analytics.logEvent(Prefixes.CONTACTS);

/** A contact from the address book, with buttons to invite them by mail and by text message. */
export const DeviceItem = memo(function DeviceItem({ contact }: { contact: DeviceContact }) {
  const { _id, username } = useMyProfile();
  // Without the filter, a missing family name would leave a space at the end: "Zoe" and "" give
  // "Zoe".
  const name = [contact.givenName, contact.familyName].filter(Boolean).join(' ');

  const startWaiting = useStartWaiting();
  // Both buttons share this task and are disabled by `isBusy`, so one invitation is prepared at a
  // time for this contact. The text is passed as a function, because the link it contains does not
  // exist until the task has run.
  const [invite, isBusy] = useAsyncTask(
    async (context: ReferralContext, composeWith: (link: string) => string) => {
      try {
        // Must be called before the link is requested. The check after the `await` then tells
        // whether the rider is still waiting, and if not, no other application is opened.
        const isAwaited = startWaiting();
        const link = await generateInviteLink(_id, context);
        if (isAwaited()) await openURL(composeWith(link));
      } catch (error) {
        contactsEvent.inviteError().send();
        // Thrown again so that `useAsyncTask` learns of the failure. Here it is only counted, and
        // that includes a failure to open the URL.
        throw error;
      }
    },
    I18n.t(`${texts}.invite.error`),
    'contacts',
  );

  const inviteByMail = (address: string) => {
    contactsEvent.emailInvite().send();
    void invite('invite-email', (link) => {
      const body = I18n.t(`${texts}.invite.email.body`, { username, link });
      return getCrossPlatformEmailLink(address, I18n.t(`${texts}.invite.email.subject`), body);
    });
  };
  const inviteByText = (number: string) => {
    contactsEvent.smsInvite().send();
    void invite('invite-sms', (link) =>
      getCrossPlatformSMSLink(number, I18n.t(`${texts}.invite.sms`, { username, link })),
    );
  };

  // Empty entries are dropped first, so that a contact with only blank addresses gets no button.
  const addresses = contact.emailAddresses.map(({ email }) => email).filter(Boolean);
  const numbers = contact.phoneNumbers.map(({ number }) => number).filter(Boolean);
  // The spoken label adds the name and the first address, since the icons alone would sound the
  // same in each row.
  const label = withName(I18n.t(`${texts}.sendInvite`), name);
  return (
    <Row>
      <Name numberOfLines={2}>{name}</Name>
      {addresses.length > 0 && (
        <IconButton
          icon={IconNames.Mail}
          variant="naked"
          accessibilityLabel={`${label} (${addresses[0]})`}
          disabled={isBusy}
          onPress={() => chooseAddress(addresses, inviteByMail)}
        />
      )}
      {numbers.length > 0 && (
        <IconButton
          icon={IconNames.Messages}
          variant="naked"
          accessibilityLabel={`${label} (${numbers[0]})`}
          disabled={isBusy}
          onPress={() => chooseAddress(numbers, inviteByText)}
        />
      )}
    </Row>
  );
});

/** Lets the rider choose if there are several addresses. */
function chooseAddress(addresses: readonly string[], send: (address: string) => void): void {
  // A single address is used at once, and two or more open the sheet. An empty list would open a
  // sheet without options, so the buttons are rendered only if there is an address.
  const [first, ...others] = addresses;
  if (first && !others.length) send(first);
  else
    void openDynamicActionSheet({
      title: I18n.t(`${texts}.sendInvite`),
      options: addresses.map((address) => ({ display: address, handler: () => send(address) })),
    });
}

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 56,
  marginLeft: spacing(2),
  paddingRight: spacing(1),
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
}));
/**
 * Takes the width that the buttons leave, so they line up at the right edge and a long name wraps
 * instead of pushing them out.
 */
const Name = styled(Body)({ flex: 1, marginBottom: 0 });
