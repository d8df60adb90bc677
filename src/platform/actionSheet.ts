import { openSheetDialog } from './dialogs/SheetDialog';

export interface ActionSheet {
  title?: string;
  message?: string;
  options: readonly { text: string; destructive?: boolean }[];
  cancelText: string;
}

/**
 * Lets the rider choose one of a few actions. Gives the chosen option's index, or null. Android and browsers
 * have no such sheet of their own, so it is drawn.
 */
export function showActionSheet(sheet: ActionSheet): Promise<number | null> {
  return openSheetDialog(sheet);
}
