import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedView } from '@/shared/components/themedContainers';
import { CloseButton } from './CloseButton';
import { HeaderFrame } from './HeaderFrame';
import { SaveButton } from './SaveButton';

interface Props {
  onClose: () => void;
  onSave: () => void;
  /** Whether the form is invalid and can't be saved. */
  isDisabled: boolean;
  isSaving: boolean;
  /** The title while saving, instead of "Saving...". */
  titleSaving?: string;
}

/** The first row of a form whose route has no header: it stays while the form scrolls, so that save is in reach. */
export function FormHeaderRow({ onClose, onSave, isDisabled, isSaving, titleSaving }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ThemedView style={{ paddingTop: top }}>
      <HeaderFrame
        left={<CloseButton onPress={onClose} />}
        right={
          <SaveButton
            isLoading={isSaving}
            titleLoading={titleSaving}
            disabled={isDisabled}
            onPress={onSave}
          />
        }
      />
    </ThemedView>
  );
}
