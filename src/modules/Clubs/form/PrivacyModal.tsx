/*
 * Shows a page with one titled section about private clubs and one about public clubs. It keeps no
 * state: the parent decides when the page is visible.
 */
import { ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import { ModalScreen } from '@/shared/components/ModalScreen';
import { BareModal } from '@/shared/modals/BareModal';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, Title4 } from '@/shared/typography';

interface Props {
  visible: boolean;
  /**
   * Given to both the modal and the screen inside it. The parent must set `visible` to false here,
   * or the page stays open.
   */
  onRequestClose: () => void;
}

/**
 * Shared with the privacy fields: `isPrivate.title` is the toggle's label there and the modal's
 * label here, so editing that text changes both.
 */
const texts = 'client.clubs.addEditClubScreen.form';

/** Explains what makes a club private or public. */
export const PrivacyModal = ({ visible, onRequestClose }: Props) => (
  <BareModal
    isOpen={visible}
    shape="page"
    label={I18n.t(`${texts}.isPrivate.title`)}
    onClose={onRequestClose}
  >
    <ModalScreen onClose={onRequestClose}>
      <Sections>
        {(['isPrivate', 'isPublic'] as const).map((kind) => (
          <Section key={kind}>
            <Title4 role="heading">{I18n.t(`${texts}.${kind}.title`)}</Title4>
            <Body mb={0}>{I18n.t(`${texts}.${kind}.description`)}</Body>
          </Section>
        ))}
      </Sections>
    </ModalScreen>
  </BareModal>
);

/** Begins below the close button. */
const Sections = styled(ScrollView)({ marginTop: NAVIGATION_HEADER_HEIGHT, paddingHorizontal: spacing(2) });
const Section = styled(View)({ marginBottom: spacing(2) });
