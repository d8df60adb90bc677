import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/shared/navigation/BackButton';
import { HeaderFrame } from '@/shared/navigation/HeaderFrame';
import { styled } from '@/shared/theme/styled';
import { BareModal, type BareModalProps } from './BareModal';

interface ModalPageProps extends Pick<BareModalProps, 'isOpen' | 'isSeeThrough'> {
  title: string;
  /** Called by the back arrow, Escape and the Back button. */
  onClose: () => void;
  /** Have to add the bottom safe area themselves, so that lists can extend to the edge. */
  children?: ReactNode;
}

/** A full-screen page on top of the application, with the usual header. */
export function ModalPage({ title, children, ...modal }: ModalPageProps) {
  const { top } = useSafeAreaInsets();
  return (
    <BareModal shape="page" label={title} {...modal}>
      <Page pointerEvents="box-none" style={modal.isSeeThrough && { backgroundColor: 'transparent' }}>
        <Header style={{ paddingTop: top }}>
          <HeaderFrame title={title} left={<BackButton onPress={modal.onClose} />} />
        </Header>
        {children}
      </Page>
    </BareModal>
  );
}

const Page = styled(View)((theme) => ({ flex: 1, backgroundColor: theme.deepBackground }));
const Header = styled(View)((theme) => ({ backgroundColor: theme.background }));
