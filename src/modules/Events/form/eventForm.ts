import shortId from '@/api/shortId';
import { LocationSetBy } from '@/model/entities';
import type { Event, EventChanges, LocalMedia, Location, Profile } from '@/model/records';
import { filterRemoteFromLocal, filterSuccessfulRemote } from '@/shared/media/galleryItems';
import { changedFields } from '@/shared/utilities/changedFields';
import type { Draft } from '@/store/draftsSlice';
import type { PictureWishes } from './eventPictures';

/** What the rider has put into the form of an event. Times are milliseconds since 1970. */
export interface EventForm extends PictureWishes {
  /** Also a new event has one from the start, so that a second try does not make another. */
  readonly id: string;
  readonly title: string;
  readonly description: string;
  readonly location: Location | null;
  readonly startDate: number;
  readonly endDate: number;
  readonly kickstandsUpDate: number | null;
  /** Pictures that are not uploaded yet. */
  readonly localMedia: readonly LocalMedia[];
  /** The server may have taken it already: an answer can get lost. */
  readonly wasTried: boolean;
}

/** Under which an unfinished form is kept. */
export const draftName = (eventId: string) => `event/${eventId}`;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const STEP = 5 * MINUTE;
const toRoundTime = (time: number) => Math.round(time / STEP) * STEP;
export const nextRoundTime = (time: number) => Math.ceil(time / STEP) * STEP;

export function beginForm(event: Event | undefined, location: Location | undefined): EventForm {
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

/** An unfinished form goes on, over what the event is by now. A new one keeps neither its place nor times that are over. */
export function resumeForm({ basis, form }: Draft<EventForm>, begun: EventForm): EventForm {
  // What was sent may have arrived: then also what the rider has changed back since is their own.
  const plan = form.wasTried && planOf(form);
  const resumed = { ...begun, ...changedFields(form, basis), ...plan, id: form.id };
  if (form.id === begun.id) return resumed;
  const { startDate, endDate, kickstandsUpDate } = resumed.startDate > Date.now() ? resumed : begun;
  return { ...resumed, startDate, endDate, kickstandsUpDate, location: begun.location ?? form.location };
}

const planOf = ({ title, description, location, startDate, endDate, kickstandsUpDate }: EventForm) => ({
  title,
  description,
  location,
  startDate,
  endDate,
  kickstandsUpDate,
});

/** An event that begins later ends as much later. When its riders leave is theirs to say. */
export function moveStart({ startDate, endDate }: EventForm, start: number): Partial<EventForm> {
  const minutes = Math.trunc((start - startDate) / MINUTE);
  return { startDate: start, endDate: endDate + minutes * MINUTE };
}

type Times = Pick<EventForm, 'startDate' | 'endDate' | 'kickstandsUpDate'>;

/** Which time cannot be, and the text that says why. */
export function findFault({ startDate, endDate, kickstandsUpDate }: Times) {
  if (endDate < startDate) return { field: 'endDate', text: 'endBeforeStart' } as const;
  if (kickstandsUpDate === null) return undefined;
  if (kickstandsUpDate < startDate) return { field: 'kickstandsUpDate', text: 'leavesBeforeStart' } as const;
  if (kickstandsUpDate > endDate) return { field: 'kickstandsUpDate', text: 'leavesAfterEnd' } as const;
  return undefined;
}

/** What the server is told, but for the pictures. */
export function toChanges(form: EventForm, rider: Pick<Profile, 'username'>): EventChanges {
  const { title, description, location, startDate, endDate, kickstandsUpDate } = form;
  return {
    authorName: rider.username,
    title,
    description,
    location: { ...location, bucketId: location?.googlePlaceId, setBy: LocationSetBy.USER },
    startDate,
    endDate,
    ...(kickstandsUpDate !== null && { kickstandsUpDate }),
  };
}
