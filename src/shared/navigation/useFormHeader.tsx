import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useLatest } from '@/shared/hooks/useLatest';
import { colors } from '@/shared/theme/colors';
import { CloseButton } from './CloseButton';
import { SaveButton } from './SaveButton';

interface FormHeader {
  title?: string;
  /** Replaces the back button by a close button. */
  onClose?: () => void;
  /** Without it there is no save button. */
  onSave: (() => void) | undefined;
  /** Whether the form is invalid and can't be saved. */
  isDisabled: boolean;
  /** Shows "Saving..." in place of the title and the save button. */
  isSaving?: boolean;
  /** Instead of "Saving...". */
  titleSaving?: string;
  /** Of the check mark while the form can't be saved. */
  disabledColor?: string;
}

/** Sets the screen's header to that of a form, with a save button. */
export function useFormHeader(header: FormHeader): void {
  const { title, isDisabled, disabledColor, isSaving = false, titleSaving } = header;
  const canSave = header.onSave !== undefined;
  const canClose = header.onClose !== undefined;
  const navigation = useNavigation();
  const latest = useLatest(header);
  // Only when an option changes, and not at each keystroke: a new header makes the navigator render all its screens.
  useLayoutEffect(() => {
    navigation.setOptions({
      // In some languages the title and the saving text don't fit beside each other.
      title: isSaving ? '' : title,
      ...(canClose && { headerLeft: () => <CloseButton onPress={() => latest.current.onClose?.()} /> }),
      headerRight: () =>
        canSave && (
          <SaveButton
            isLoading={isSaving}
            titleLoading={titleSaving}
            disabled={isDisabled}
            disabledColor={disabledColor}
            onPress={() => latest.current.onSave?.()}
          />
        ),
    });
  }, [navigation, title, canSave, canClose, isDisabled, disabledColor, isSaving, titleSaving, latest]);
}

/** The same with the grey check mark of the forms for the rider's profile and garage, and for feedback. */
export const useProfileFormHeader = (header: Omit<FormHeader, 'disabledColor'>) =>
  useFormHeader({ ...header, disabledColor: colors.gray5 });
