/*
 * Exports undefined in browsers, as on any system but Android.
 */
import type * as DateTimeDialog from './dateTimeDialog';

export const openDateTimeDialog: typeof DateTimeDialog.openDateTimeDialog = undefined;
