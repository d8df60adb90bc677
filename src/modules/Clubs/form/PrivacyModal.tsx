import { View } from 'react-native';
import { I18n } from '@/localization';
import { ModalSheet } from '@/shared/modals/ModalSheet';
import { CloseButton } from '@/shared/navigation/CloseButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, Title4 } from '@/shared/typography';

interface Props {
  visible: boolean;
  onRequestClose: () => void;
}

const texts = 'client.clubs.addEditClubScreen.form';

/** Explains what makes a club private or public. */
export const PrivacyModal = ({ visible, onRequestClose }: Props) => (
  <ModalSheet isOpen={visible} label={I18n.t(`${texts}.isPrivate.title`)} onClose={onRequestClose}>
    <Page>
      <Corner>
        <CloseButton onPress={onRequestClose} />
      </Corner>
      {(['isPrivate', 'isPublic'] as const).map((kind) => (
        <View key={kind}>
          <Title4 role="heading">{I18n.t(`${texts}.${kind}.title`)}</Title4>
          <Body mb={0}>{I18n.t(`${texts}.${kind}.description`)}</Body>
        </View>
      ))}
    </Page>
  </ModalSheet>
);

const Page = styled(View)({ gap: spacing(2), padding: spacing(3) });
const Corner = styled(View)({ position: 'absolute', top: spacing(1), right: spacing(1), zIndex: 1 });
