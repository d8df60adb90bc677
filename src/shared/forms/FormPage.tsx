import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface Props extends PropsWithChildren {
  /** What is changed now would not be saved. */
  isSaving?: boolean;
}

/** A form that fills its screen, and keeps the field in sight in which the rider types. */
export const FormPage = ({ isSaving = false, children }: Props) => (
  <ThemedKeyboardAwareScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    contentContainerStyle={{ paddingBottom: spacing(6), pointerEvents: isSaving ? 'none' : 'auto' }}
  >
    {children}
  </ThemedKeyboardAwareScrollView>
);

/** The pictures of what the form is about. They begin it, as they are what others see first. */
export const FormPictures = styled(View)((theme) => ({
  minHeight: 200,
  paddingTop: spacing(1),
  paddingBottom: spacing(2),
  backgroundColor: theme.background,
}));

export const FormFields = styled(View)({ paddingTop: spacing(3), paddingHorizontal: spacing(2) });
