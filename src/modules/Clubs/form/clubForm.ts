import { ShareableSettings } from '@/model/community';
import type { Club, EditableClub, LocalMedia } from '@/model/records';
import { noPlace } from '@/shared/location/places';
import { changedFields } from '@/shared/utilities/changedFields';

/** For the components that show some of the form's fields. */
export interface ClubFieldsProps {
  club: EditableClub;
  onChange: (changes: Partial<EditableClub>) => void;
}

/** The state of a club's form, also when it is saved as a draft. */
export interface ClubDraft {
  /** A new club gets its id when the form opens, so that a retry does not create a second club. */
  readonly id: string;
  readonly club: EditableClub;
  /** The new banner. */
  readonly localMedia: readonly LocalMedia[];
  /** The fields sent by earlier attempts. The server may have saved them even if the request failed. */
  readonly sent: readonly string[];
}

/**
 * The rider's edits. They include the fields sent by earlier attempts, even when changed back: the server may have
 * saved those attempts.
 */
export const getEdits = ({ club, sent = [] }: ClubDraft, initial: EditableClub): Partial<EditableClub> => ({
  ...Object.fromEntries(Object.entries(club).filter(([field]) => sent.includes(field))),
  ...changedFields(club, initial),
});

/** Fills in the empty fields, which the database leaves out. */
export const createForm = (club: Partial<Club> = {}): Required<EditableClub> => ({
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
