import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Fields } from './formControls';
import { Lockable } from './Lockable';

interface Props extends PropsWithChildren {
  /** Locks the form. */
  isSaving?: boolean;
  scrollEnabled?: boolean;
}

/** A full-screen form that scrolls the focused field above the keyboard. */
export const FormPage = ({ isSaving = false, scrollEnabled, children }: Props) => (
  <ThemedKeyboardAwareScrollView
    scrollEnabled={scrollEnabled}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    contentContainerStyle={{ paddingBottom: spacing(6) }}
  >
    <Lockable isLocked={isSaving}>{children}</Lockable>
  </ThemedKeyboardAwareScrollView>
);

export const FormFields = styled(Fields)({ paddingTop: spacing(3), paddingHorizontal: spacing(2) });

/** Pictures among the fields. They are as wide as the page. */
export const FormPictures = styled(View)({ minHeight: 200, marginHorizontal: -spacing(2) });
