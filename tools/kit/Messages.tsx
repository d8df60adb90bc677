import { useState } from 'react';
import { View } from 'react-native';
import { showAlert } from '@/platform/alerts';
import { AlertModal } from '@/shared/components/AlertModal';
import { TextButton } from '@/shared/components/buttons';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useToast } from '@/shared/toasts/useToast';
import { Body } from '@/shared/typography';
import { Group, Piece } from './Group';

const text = 'Sunday is for the long way home';

export function Messages() {
  const toast = useToast();
  const bar = useNotificationBar();
  const [isOpen, setOpen] = useState(false);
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
    Alert: () =>
      showAlert({
        title: 'Alert',
        message: text,
        buttons: [{ text: 'Stay', style: 'cancel' }, { text: 'Ride' }],
      }),
    'Action sheet': openSheet,
    AlertModal: () => setOpen(true),
  };

  return (
    <Group title="Messages">
      <Piece name="Press them">
        {Object.entries(opened).map(([name, open]) => (
          <TextButton key={name} size="sm" title={name} onPress={open} />
        ))}
      </Piece>
      <AlertModal visible={isOpen} onClose={() => setOpen(false)}>
        <Body style={{ padding: 24 }}>{text}</Body>
      </AlertModal>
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
