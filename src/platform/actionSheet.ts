import { openSheetDialog } from './dialogs/SheetDialog';

interface ActionSheet {
  title?: string;
  message?: string;
  options: readonly { text: string; destructive?: boolean }[];
  cancelText: string;
}

/**
 * Lets the rider choose one of a few actions. Resolves with the option's index, or with null when cancelled.
 * Android and browsers have no such sheet, so it is drawn here.
 */
export function showActionSheet(sheet: ActionSheet): Promise<number | null> {
  return openSheetDialog(sheet);
}
