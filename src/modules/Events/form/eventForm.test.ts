import type { Event } from '@/model/records';
import { createForm, type EventForm, findInvalidTime, moveStart, resumeForm } from './eventForm';

const at = (hours: number, minutes = 0) => new Date(2027, 4, 20, hours, minutes).getTime();
const form = (changes: Partial<EventForm> = {}) => ({
  ...createForm(undefined, undefined),
  ...{ startDate: at(10), endDate: at(12), kickstandsUpDate: at(11) },
  ...changes,
});

afterEach(() => jest.useRealTimers());

test.each([
  [at(10, 3), at(11, 5), at(13, 5)],
  [at(10, 2), at(11), at(13)],
])('a new event starts in about an hour, at a round time', (now, startDate, endDate) => {
  jest.useFakeTimers({ now });
  expect(createForm(undefined, undefined)).toMatchObject({ startDate, endDate, kickstandsUpDate: null });
});

test.each<[string, Partial<EventForm>, string | undefined]>([
  ['all at once', { startDate: at(11), endDate: at(11) }, undefined],
  ['the end before the start', { startDate: at(13) }, 'endBeforeStart'],
  ['the departure before the start', { kickstandsUpDate: at(9) }, 'leavesBeforeStart'],
  ['the departure after the end', { kickstandsUpDate: at(13) }, 'leavesAfterEnd'],
  // The end moves too, but the departure doesn't.
  ['a start that was moved', moveStart(form(), at(11, 30)), 'leavesBeforeStart'],
  [
    'a start that was moved, without a departure',
    { ...moveStart(form(), at(13)), kickstandsUpDate: null },
    undefined,
  ],
])('the first invalid time is reported: %s', (_, changes, text) => {
  expect(findInvalidTime(form(changes))?.text).toBe(text);
});

test('a restored form has the latest fields of the event and the edits of the draft', () => {
  jest.useFakeTimers({ now: at(9) });
  const location = { humanized: 'Harbour' };
  const basis = form({ location });
  // A restored draft of a new event keeps its id, but takes the place just chosen and no times in the past.
  const initial = form({ ...createForm(undefined, { humanized: 'Pass' }) });
  const old = { basis, form: { ...basis, title: 'Soup', startDate: at(8) } };
  expect(resumeForm(old, initial)).toEqual({ ...initial, id: basis.id, title: 'Soup' });
  // The event was changed elsewhere meanwhile.
  const event = { id: 'soup', title: 'Soup', startDate: at(10), endDate: at(12), location } as Event;
  const before = createForm(event, undefined);
  const now = createForm({ ...event, title: 'Stew', description: 'Hot' }, undefined);
  const edited = { ...before, description: 'Cold' };
  expect(resumeForm({ basis: before, form: edited }, now)).toEqual({ ...now, description: 'Cold' });
  // The response to the form's own save got lost, and the rider has changed the title back.
  const tried = { ...edited, wasTried: true };
  expect(resumeForm({ basis: before, form: tried }, now)).toEqual({ ...now, ...tried });
});
