import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { DialogContext, type DialogTexts, englishDialogTexts } from './dialogContext';
import { currentDialog, watchDialogs } from './dialogQueue';
import { type DialogScheme, useDialogTheme } from './dialogTheme';

export interface DialogHostProps {
  /** The application's setting; without it the dialogs follow the system's scheme. */
  theme?: DialogScheme;
  texts?: Partial<DialogTexts>;
}

/**
 * Shows the alerts and sheets that the device has none of its own for. Mounted once, outside the
 * navigators, so that a dialog outlives the screen that opened it.
 */
export function DialogHost({ theme: scheme, texts }: DialogHostProps) {
  const dialog = useSyncExternalStore(watchDialogs, currentDialog, currentDialog);
  const theme = useDialogTheme(scheme);
  const reducedMotion = useReducedMotion();
  const surroundings = useMemo(
    () => ({ theme, texts: { ...englishDialogTexts, ...texts }, reducedMotion }),
    [theme, texts, reducedMotion],
  );

  if (!dialog) return null;
  return (
    <DialogContext key={dialog.id} value={surroundings}>
      {dialog.element}
    </DialogContext>
  );
}

function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    // A device that can't tell keeps the motion.
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => {});
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription.remove();
  }, []);
  return reduced;
}
