import type { SettingsState } from '@/model/records';
import type { AuthState } from './auth/authSlice';
import type { BootState } from './bootSlice';
import type { ImagesState } from './imagesSlice';
import type { NotificationBarState } from './notificationBar/notificationBarSlice';

/**
 * All that the screens share. A feature's slice adds itself beside its reducer:
 * `declare module '@/store/state' { interface RootState { readonly tracking: TrackingState } }`.
 */
export interface RootState {
  readonly images: ImagesState;
  readonly notificationBar: NotificationBarState;
  readonly isLoading: boolean;
  readonly auth: AuthState;
  readonly boot: BootState;
  readonly settings: SettingsState;
}
