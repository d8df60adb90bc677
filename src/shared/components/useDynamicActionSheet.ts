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

/** Returns a function that opens a sheet with the available options, and whether there are any. */
export function useDynamicActionSheet(sheet: DynamicActionSheet): [open: () => void, hasOptions: boolean] {
  return [() => void openDynamicActionSheet(sheet), availableOptions(sheet).length > 0];
}

/** The same without a hook, for rows of long lists: no work is done until the rider opens the sheet. */
export async function openDynamicActionSheet(sheet: DynamicActionSheet): Promise<void> {
  const options = availableOptions(sheet);
  const chosen = await showActionSheet({
    title: sheet.title,
    options: options.map(({ display, isDestructive }) => ({ text: display, destructive: isDestructive })),
    cancelText: sheet.cancelText ?? I18n.t('client.components.featureImage.actionsheet.cancel'),
  });
  if (chosen === null) sheet.onCancel?.();
  else options[chosen]?.handler();
}

const availableOptions = ({ options }: DynamicActionSheet) =>
  options.filter(({ condition }) => condition ?? true);
