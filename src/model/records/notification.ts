import type { AccountTypeKeys } from '../community';
import type { NotificationCategories } from '../notifications';
import type { SignedInRoutes } from '../routes';

export interface Notification {
  readonly id: string;
  readonly createdAt: number;
  readonly isViewed: boolean;
  readonly category: NotificationCategories;
  /** What is shown where `localized` has no translation. */
  readonly body: string;
  readonly localized?: {
    readonly key: string;
    /** The values of the placeholders. */
    readonly data: Readonly<Record<string, string | number | null>>;
  };
  /** The rider whose action the notification is about. */
  readonly authorId?: string;
  readonly authorName?: string;
  readonly authorAccountTypes?: readonly AccountTypeKeys[];
  readonly avatarUrl?: string;
  /** Set to offer a button that follows the author. */
  readonly actionButton?: unknown;
  readonly navigationRoute?: SignedInRoutes;
  readonly navigationParams?: Readonly<Record<string, unknown>>;
  /** Opened by a tap when there is no route. */
  readonly externalUrl?: string;
  /** On this device only: the rider has just deleted it and may still change their mind. */
  readonly isBeingDeleted?: boolean;
  /** On this device only: deleted for good. */
  readonly isDeleted?: boolean;
}
