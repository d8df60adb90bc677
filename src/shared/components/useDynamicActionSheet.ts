import { I18n } from '@/localization';
import { showActionSheet } from '@/platform/actionSheet';

interface SheetOption {
  display: string;
  handler: () => void;
  /** Offered unless this is false. */
  condition?: boolean;
  isDestructive?: boolean;
}

interface DynamicActionSheet {
  options: readonly SheetOption[];
  title?: string;
  cancelText?: string;
  onCancel?: () => void;
}

/** Gives what opens a sheet with those of the options that apply now, and whether any of them does. */
export function useDynamicActionSheet(sheet: DynamicActionSheet): [open: () => void, hasOptions: boolean] {
  const offered = sheet.options.filter(({ condition }) => condition ?? true);

  async function open() {
    const chosen = await showActionSheet({
      title: sheet.title,
      options: offered.map(({ display, isDestructive }) => ({ text: display, destructive: isDestructive })),
      cancelText: sheet.cancelText ?? I18n.t('client.components.featureImage.actionsheet.cancel'),
    });
    if (chosen === null) sheet.onCancel?.();
    else offered[chosen]?.handler();
  }

  return [() => void open(), offered.length > 0];
}
