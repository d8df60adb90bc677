/** What navigation opens. */
export { SettingsComponent } from './SettingsComponent';
