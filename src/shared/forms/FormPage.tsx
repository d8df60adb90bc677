import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Fields } from './formControls';

interface Props extends PropsWithChildren {
  /** Disables the form while it is saved: changes made now would be lost. */
  isSaving?: boolean;
}

/** A full-screen form that scrolls the focused field above the keyboard. */
export const FormPage = ({ isSaving = false, children }: Props) => (
  <ThemedKeyboardAwareScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    contentContainerStyle={{ paddingBottom: spacing(6), pointerEvents: isSaving ? 'none' : 'auto' }}
  >
    {children}
  </ThemedKeyboardAwareScrollView>
);

/** The pictures at the top of a form. They come first because others see them first, too. */
export const FormPictures = styled(View)((theme) => ({
  minHeight: 200,
  paddingTop: spacing(1),
  paddingBottom: spacing(2),
  backgroundColor: theme.background,
}));

export const FormFields = styled(Fields)({ paddingTop: spacing(3), paddingHorizontal: spacing(2) });
