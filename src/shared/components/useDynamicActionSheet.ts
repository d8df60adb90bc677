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
  return [() => void openActionSheet(sheet), offered(sheet).length > 0];
}

/** For rows of a long list: nothing has to be made before the rider asks for the sheet. */
export async function openActionSheet(sheet: DynamicActionSheet): Promise<void> {
  const options = offered(sheet);
  const chosen = await showActionSheet({
    title: sheet.title,
    options: options.map(({ display, isDestructive }) => ({ text: display, destructive: isDestructive })),
    cancelText: sheet.cancelText ?? I18n.t('client.components.featureImage.actionsheet.cancel'),
  });
  if (chosen === null) sheet.onCancel?.();
  else options[chosen]?.handler();
}

const offered = ({ options }: DynamicActionSheet) => options.filter(({ condition }) => condition ?? true);
