import { ShareableSettings } from '@/model/community';
import type { Club, LocalMedia } from '@/model/records';
import { noPlace } from '@/shared/location/places';
import type { ClubForm } from '../commands';

/** What the rider has put into a club's form. */
export interface ClubDraft {
  /** Also a new club has one from the start, so that a second try does not found another. */
  readonly id: string;
  readonly club: ClubForm;
  /** The new banner. */
  readonly localMedia: readonly LocalMedia[];
}

/** The database leaves out what is empty. */
export const beginForm = (club: Partial<Club> = {}): ClubForm => ({
  name: club.name ?? '',
  description: club.description ?? '',
  location: club.location ?? noPlace,
  isPrivate: club.isPrivate ?? false,
  isListPrivate: club.isListPrivate ?? false,
  isPostDuplicationDisabled: club.isPostDuplicationDisabled ?? false,
  shareable: club.shareable ?? [ShareableSettings.ResourceOwner, ShareableSettings.ResourceModerators],
  rules: club.rules ?? '',
  groupType: club.groupType ?? {},
  ridingStyles: club.ridingStyles ?? [],
});
