import type * as Alerts from './alerts';
import { openAlertDialog } from './dialogs/AlertDialog';

export const showAlert: typeof Alerts.showAlert = openAlertDialog;
