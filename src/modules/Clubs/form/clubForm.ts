import { ShareableSettings } from '@/model/community';
import type { Club, LocalMedia } from '@/model/records';
import { noPlace } from '@/shared/location/places';
import { changesIn } from '@/shared/utilities/changesIn';
import type { ClubForm } from '../commands';

/** For the components that show some of the form's fields. */
export interface ClubFieldsProps {
  club: ClubForm;
  onChange: (changes: Partial<ClubForm>) => void;
}

/** What the rider has put into a club's form. */
export interface ClubDraft {
  /** Also a new club has one from the start, so that a second try does not found another. */
  readonly id: string;
  readonly club: ClubForm;
  /** The new banner. */
  readonly localMedia: readonly LocalMedia[];
  /** The fields that were sent: an answer can get lost. */
  readonly sent: readonly string[];
}

/** What is the rider's own in the form, also if they have changed it back: the server may have taken an earlier try. */
export const editedIn = ({ club, sent = [] }: ClubDraft, begun: ClubForm): Partial<ClubForm> => ({
  ...Object.fromEntries(Object.entries(club).filter(([field]) => sent.includes(field))),
  ...changesIn(club, begun),
});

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
