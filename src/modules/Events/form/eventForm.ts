import shortId from '@/api/shortId';
import { LocationSetBy } from '@/model/entities';
import type { EditableEvent, Event, EventChanges, LocalMedia, Location, Profile } from '@/model/records';
import { filterRemoteFromLocal, filterSuccessfulRemote } from '@/shared/media/galleryItems';
import { changedFields } from '@/shared/utilities/changedFields';
import { HOUR } from '@/shared/utilities/numbers';
import type { Draft } from '@/store/draftsSlice';
import type { PictureChanges } from './eventPictures';

/** The fields that are sent. Optional ones are `null` when the rider has left them out. */
interface EventFields extends Required<Omit<EditableEvent, 'location' | 'kickstandsUpDate'>> {
  readonly location: Location | null;
  readonly kickstandsUpDate: number | null;
}

/** The content of the event form. */
export interface EventForm extends EventFields, PictureChanges {
  /** Set from the start also for a new event, so that a retry doesn't create a second one. */
  readonly id: string;
  /** Picked pictures that are not uploaded yet. */
  readonly localMedia: readonly LocalMedia[];
  /** Whether the form was sent: the server may have saved it although its response got lost. */
  readonly wasTried: boolean;
}

/** The key under which the form's draft is stored. */
export const draftName = (eventId: string) => `event/${eventId}`;

const MINUTE = 60_000;
const STEP = 5 * MINUTE;
const toRoundTime = (time: number) => Math.round(time / STEP) * STEP;

export function createForm(event: Event | undefined, location: Location | undefined): EventForm {
  const startDate = event?.startDate ?? toRoundTime(Date.now() + HOUR);
  const uploaded = event?.mediaGallery?.media?.filter(filterSuccessfulRemote) ?? [];
  return {
    id: event?.id ?? shortId(),
    title: event?.title ?? '',
    description: event?.description ?? '',
    location: location ?? event?.location ?? null,
    startDate,
    endDate: event?.endDate ?? toRoundTime(startDate + 2 * HOUR),
    kickstandsUpDate: event?.kickstandsUpDate ?? null,
    localMedia: filterRemoteFromLocal(event?.localMedia ?? [], uploaded),
    removed: [],
    cover: null,
    wasTried: false,
  };
}

/**
 * Restores a draft on top of the event's current state. The draft of a new event keeps neither its place nor times in
 * the past.
 */
export function resumeForm({ basis, form }: Draft<EventForm>, initial: EventForm): EventForm {
  // The server may have saved the form. Then fields that the rider has changed back since differ from the server's, and
  // have to be sent too.
  const fields = form.wasTried && fieldsOf(form);
  const resumed = { ...initial, ...changedFields(form, basis), ...fields, id: form.id };
  if (form.id === initial.id) return resumed;
  const { startDate, endDate, kickstandsUpDate } = resumed.startDate > Date.now() ? resumed : initial;
  return { ...resumed, startDate, endDate, kickstandsUpDate, location: initial.location ?? form.location };
}

/** The form without the fields that are not sent. */
const fieldsOf = ({ id, localMedia, removed, cover, wasTried, ...fields }: EventForm): EventFields => fields;

/** The end moves with the start. The departure stays, since the rider has set it explicitly. */
export function moveStart({ startDate, endDate }: EventForm, start: number): Partial<EventForm> {
  const minutes = Math.trunc((start - startDate) / MINUTE);
  return { startDate: start, endDate: endDate + minutes * MINUTE };
}

type Times = Pick<EventForm, 'startDate' | 'endDate' | 'kickstandsUpDate'>;

/** Returns the first invalid time, with the key of its error message. */
export function findInvalidTime({ startDate, endDate, kickstandsUpDate }: Times) {
  if (endDate < startDate) return { field: 'endDate', text: 'endBeforeStart' } as const;
  if (kickstandsUpDate === null) return undefined;
  if (kickstandsUpDate < startDate) return { field: 'kickstandsUpDate', text: 'leavesBeforeStart' } as const;
  if (kickstandsUpDate > endDate) return { field: 'kickstandsUpDate', text: 'leavesAfterEnd' } as const;
  return undefined;
}

/** The payload for the server, without the pictures. */
export function toChanges(form: EventForm, rider: Pick<Profile, 'username'>): EventChanges {
  const { location, kickstandsUpDate, ...fields } = fieldsOf(form);
  return {
    ...fields,
    authorName: rider.username,
    location: { ...location, bucketId: location?.googlePlaceId, setBy: LocationSetBy.USER },
    ...(kickstandsUpDate !== null && { kickstandsUpDate }),
  };
}
