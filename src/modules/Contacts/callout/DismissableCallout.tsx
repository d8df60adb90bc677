/*
 * Offers ways to reach friends in a card that the rider can close: one button for each contact
 * source that is available here, and one to send an invitation. The card first reads from the JSON
 * store whether it was closed before, and renders nothing until that answer is in. Closing it
 * hides the card at once and stores the time under a key for this location. The buttons lead to
 * the contacts screen, with the tab to open as a route parameter, or to the invite screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { get, persist } from '@/core/jsonStore';
import { I18n } from '@/localization';
import { ContactType } from '@/model/community';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { FBButton, LightButton, SecondaryButton } from '@/shared/components/buttons';
import { IconButton } from '@/shared/components/IconButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useToast } from '@/shared/toasts/useToast';
import { Body, Title4 } from '@/shared/typography';
import { useContactSources } from '../useContactSources';

const texts = 'client.contacts.callout';

/** A card that offers to find friends. Once closed, it no longer appears on the screen named by `locationKey`. */
export function DismissableCallout({ locationKey = 'search' }: { locationKey?: string }) {
  // The default gives `CONTACTS_CALLOUT:search:lastDismissed`. Another location has its own key,
  // so closing the card in one place leaves it open in others. A change to this format would bring
  // closed cards back.
  const storageKey = `CONTACTS_CALLOUT:${locationKey}:lastDismissed`;
  // Hidden until the store has answered: otherwise a card closed earlier would flash up on each
  // visit.
  const [isVisible, setVisible] = useState(false);
  const toast = useToast();

  useEffect(() => {
    // The stored time is only tested for presence, so a closed card stays closed however long ago
    // that was.
    void get(storageKey).then((dismissedAt) => setVisible(!dismissedAt));
  }, [storageKey]);

  function dismiss() {
    // The tabs move up to where the close button was: a second tap must not hit them.
    blockDoubleTap();
    // The card goes without waiting for the write below.
    setVisible(false);
    void persist(storageKey, Date.now());
    toast.show(I18n.t(`${texts}.dismissToast`), { duration: 5_000 });
    Analytics.logEvent(Prefixes.CONTACTS).dismissCallout().send();
  }

  if (!isVisible) return null;
  return (
    <Card>
      <Texts>
        <Title4 role="heading">{I18n.t(`${texts}.title`)}</Title4>
        <Body mb={0}>{I18n.t(`${texts}.desc`)}</Body>
      </Texts>
      <Callout />
      <Corner>
        <IconButton
          icon={IconNames.X}
          variant="naked"
          accessibilityLabel={I18n.t('client.components.composeButton.close')}
          onPress={dismiss}
        />
      </Corner>
    </Card>
  );
}

function Callout() {
  const sources = useContactSources();
  const navigation = useNavigation();
  // Returns a handler instead of navigating, so that it can be called while rendering.
  // `ContactsScreen` reads `tab` to choose its first page.
  const openContacts = (tab: ContactType) => () => navigation.navigate(SignedInRoutes.Contacts, { tab });
  return (
    <Buttons>
      {sources.includes(ContactType.Facebook) && (
        <FBButton
          size="sm"
          title={I18n.t(`${texts}.facebookBtn`)}
          onPress={openContacts(ContactType.Facebook)}
        />
      )}
      {sources.includes(ContactType.Device) && (
        <SecondaryButton
          size="sm"
          title={I18n.t(`${texts}.contactsBtn`)}
          onPress={openContacts(ContactType.Device)}
        />
      )}
      <LightButton
        size="sm"
        title={I18n.t(`${texts}.inviteBtn`)}
        onPress={() => navigation.navigate(SignedInRoutes.Invite, { origin: 'contacts-callout' })}
      />
    </Buttons>
  );
}

const Card = styled(View)((theme) => ({
  gap: spacing(0.5),
  margin: spacing(1),
  marginBottom: 0,
  padding: spacing(1.5),
  borderRadius: spacing(1),
  backgroundColor: theme.background,
}));
/** Leaves room for the close button in the corner. */
const Texts = styled(View)({ paddingRight: spacing(4) });
const Corner = styled(View)({ position: 'absolute', top: 0, right: 0 });
// No row gap: the buttons' touch areas are higher than the visible buttons.
const Buttons = styled(View)({ flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(1.5) });
