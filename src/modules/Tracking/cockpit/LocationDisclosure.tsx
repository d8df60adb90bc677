/*
 * A full-page modal that explains the use of the position and leaves the decision to its caller.
 * It keeps no state and asks for no permission itself: each button only calls the callback that
 * was passed in for it. Heading, body and button labels are translations that share one key
 * prefix.
 */
import { I18n } from '@/localization';
import { Picture } from '@/platform/Picture';
import { PrimaryButton, TextButtonSecondary } from '@/shared/components/buttons';
import { BareModal } from '@/shared/modals/BareModal';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyLarge, Title2 } from '@/shared/typography';
import { Buttons, Content, Page } from './preRideLayout';

const texts = 'client.activities.tracking.customDisclosure';

interface LocationDisclosureProps {
  onAccept: () => void;
  onDecline: () => void;
}

/** Says why Brumo needs the position. Android's rules require this text before the system's own prompt. */
export function LocationDisclosure({ onAccept, onDecline }: LocationDisclosureProps) {
  // Needed twice: as the visible heading and as the label of the modal.
  const title = I18n.t(`${texts}.title`);
  return (
    // The rider has to choose: the Back button does nothing.
    <BareModal shape="page" label={title} onClose={() => {}}>
      <Page>
        <Content contentContainerStyle={{ flexGrow: 1, justifyContent: 'space-evenly', gap: spacing(2) }}>
          <Title2 align="center">{title}</Title2>
          <BodyLarge align="center">{I18n.t(`${texts}.body`)}</BodyLarge>
          <MapPicture source={require('../../../../assets/map-screen.webp')} />
        </Content>
        <Buttons>
          <TextButtonSecondary title={I18n.t(`${texts}.decline`)} onPress={onDecline} />
          <PrimaryButton title={I18n.t(`${texts}.accept`)} onPress={onAccept} />
        </Buttons>
      </Page>
    </BareModal>
  );
}

/**
 * Only the height is fixed. The width follows from the ratio: 400 high at 1 / 2 makes it 200 wide.
 */
const MapPicture = styled(Picture)({
  alignSelf: 'center',
  height: 400,
  aspectRatio: 1 / 2,
  borderRadius: spacing(2),
});
