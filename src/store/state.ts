import type { Profile, SettingsState } from '@/model/records';
import type { AuthState } from './auth/authSlice';
import type { BootState } from './bootSlice';
import type { DomainState } from './domain/entityStore';
import type { FeedsState } from './domain/feed';
import type { OptimisticState } from './domain/optimisticPosts';
import type { ImagesState } from './imagesSlice';
import type { NotificationBarState } from './notificationBar/notificationBarSlice';

/**
 * All that the screens share. A feature's slice adds itself beside its reducer:
 * `declare module '@/store/state' { interface RootState { readonly tracking: TrackingState } }`.
 */
export interface RootState {
  readonly domain: DomainState;
  readonly feed: FeedsState;
  readonly images: ImagesState;
  readonly optimistic: OptimisticState;
  readonly notificationBar: NotificationBarState;
  readonly editingProfile: Profile;
  readonly isLoading: boolean;
  readonly myProfile: Profile;
  readonly auth: AuthState;
  readonly boot: BootState;
  readonly settings: SettingsState;
}
