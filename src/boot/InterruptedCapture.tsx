import { useEffect } from 'react';
import { findInterruptedForm } from '@/shared/media/interruptedCapture';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

/**
 * Android may end the application while the rider takes a photo or a video. This opens the same form again: its
 * draft restores what was written, and its picker the file.
 */
export function InterruptedCapture() {
  useEffect(
    () =>
      cancellableRequest(findInterruptedForm(), (form) => {
        if (form) TopLevelNavigation.navigate(form.name, form.params);
      }),
    [],
  );
  return null;
}
