/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { AccountSettingsScreen } from './account/AccountSettingsScreen';
export { DeleteAccountScreen } from './account/DeleteAccountScreen';
export { LanguagesScreen } from './account/LanguagesScreen';
export { UpdatePasswordScreen } from './account/UpdatePasswordScreen';
export { FeedbackScreen } from './help/FeedbackScreen';
export { HelpCenterScreen } from './help/HelpCenterScreen';
export { GeneralSettingsScreen } from './preferences/GeneralSettingsScreen';
export { NotificationSettingsScreen } from './preferences/NotificationSettingsScreen';
export { SettingsComponent } from './SettingsComponent';
