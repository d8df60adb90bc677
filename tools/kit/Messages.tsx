import { useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/shared/components/buttons';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { ModalScreen } from '@/shared/components/ModalScreen';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { AlertModal } from '@/shared/modals/AlertModal';
import { BareModal } from '@/shared/modals/BareModal';
import { confirm } from '@/shared/modals/confirm';
import { TransparentBackgroundModal } from '@/shared/modals/TransparentBackgroundModal';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useToast } from '@/shared/toasts/useToast';
import { Body } from '@/shared/typography';
import { Example, Group } from './Group';

const text = 'Sunday is for the long way home';

export function Messages() {
  const toast = useToast();
  const bar = useNotificationBar();
  const [modal, setModal] = useState<keyof typeof modals>();
  const close = () => setModal(undefined);
  const [openSheet] = useDynamicActionSheet({
    title: text,
    options: [
      { display: 'Edit', handler: () => {} },
      { display: 'Delete', handler: () => {}, isDestructive: true },
    ],
  });
  const opened = {
    Toast: () => toast.show(text),
    'Toast below': () => toast.show(text, { position: 'bottom' }),
    'Success toast': () => toast.showSuccess(text),
    'Loading toast': () => setTimeout(toast.hide, 2000, toast.showLoading()),
    Success: () => bar.success(text),
    Error: () => bar.error(text),
    Confirmation: () => confirm({ title: 'Confirmation', message: text, cancel: 'Stay', confirm: 'Ride' }),
    'Action sheet': openSheet,
  };
  const content = <Body style={{ padding: 24 }}>{text}</Body>;
  const modals = {
    AlertModal: (
      <AlertModal label={text} onClose={close}>
        {content}
      </AlertModal>
    ),
    TransparentBackgroundModal: (
      <TransparentBackgroundModal label={text} onPress={close}>
        {content}
      </TransparentBackgroundModal>
    ),
    ModalScreen: (
      <BareModal shape="page" label={text} onClose={close}>
        <ModalScreen onClose={close}>{content}</ModalScreen>
      </BareModal>
    ),
  };

  return (
    <Group title="Messages">
      <Example name="Press them">
        {Object.entries(opened).map(([name, open]) => (
          <TextButton key={name} size="sm" title={name} onPress={open} />
        ))}
      </Example>
      <Example name="Modals">
        {(Object.keys(modals) as (keyof typeof modals)[]).map((name) => (
          <TextButton key={name} size="sm" title={name} onPress={() => setModal(name)} />
        ))}
      </Example>
      {modal && modals[modal]}
      <View style={{ gap: 16 }}>
        <InlineAlert type="default">
          <Body mb={0}>{text}</Body>
        </InlineAlert>
        <InlineAlert type="warning">
          <Body mb={0}>{text}</Body>
        </InlineAlert>
        <ThemedActivityIndicator />
      </View>
    </Group>
  );
}
