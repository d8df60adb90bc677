import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { hideToast, showToast, type ToastOptions } from './toasts';

/** Short messages on top of the screen that disappear by themselves. */
export function useToast() {
  const backgroundColor = withAlpha(useTheme().toast, 95);
  const show = (
    kind: 'plain' | 'success',
    text = '',
    { position = 'center', duration }: ToastOptions = {},
  ): number => showToast({ kind, text, position, backgroundColor }, duration);
  return {
    /** Returns the handle for `hide`, like the other two. */
    show: (text?: string, options?: ToastOptions) => show('plain', text, options),
    showSuccess: (text?: string, options?: ToastOptions) => show('success', text, options),
    /** A spinner that stays until it is hidden. */
    showLoading: (): number => showToast({ kind: 'loading', text: '', position: 'center', backgroundColor }),
    hide: hideToast,
  };
}
