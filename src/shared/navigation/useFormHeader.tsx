import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { CloseButton } from './CloseButton';
import { SaveButton } from './SaveButton';

interface FormHeader {
  title?: string;
  onClose: () => void;
  /** Who may not save gets no button for it. */
  onSave: (() => void) | undefined;
  /** What is there cannot be saved. */
  isDisabled: boolean;
  isSaving: boolean;
  /** Stands there while it saves, in place of "Saving...". */
  titleSaving?: string;
}

/** Gives a screen the header of a form: it can be closed or saved. */
export function useFormHeader(header: FormHeader): void {
  const { title, isDisabled, isSaving, titleSaving } = header;
  const canSave = header.onSave !== undefined;
  const navigation = useNavigation();
  const newest = useRef(header);
  useLayoutEffect(() => {
    newest.current = header;
  });
  // Not at each letter that is typed: a new header has the navigator look at all its screens.
  useLayoutEffect(() => {
    navigation.setOptions({
      // In some languages there is no room for both beside each other.
      title: isSaving ? '' : title,
      headerLeft: () => <CloseButton onPress={() => newest.current.onClose()} />,
      headerRight: () =>
        canSave && (
          <SaveButton
            isLoading={isSaving}
            titleLoading={titleSaving}
            disabled={isDisabled}
            onPress={() => newest.current.onSave?.()}
          />
        ),
    });
  }, [navigation, title, canSave, isDisabled, isSaving, titleSaving]);
}
