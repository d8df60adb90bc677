/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import type { LocalMedia } from '@/model/records';
import * as textInput from '@/platform/ColoredTextInput';
import { actionCreators as events } from '@/store/domain/events';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { signInAs } from '../../../../test/signInAs';
import { pause, until } from '../../../../test/until';
import { EventShareScreen } from './EventShareScreen';

let organiser: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];
let eventId: string;

beforeEach(async () => {
  // The cursor exists on phones only.
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
  organiser = await signInAs();
  // The id contains the organiser's, so events of different organisers do not collide on the
  // shared server.
  eventId = `soup-of-${organiser.id}`;
  const startDate = Date.now() + 60_000;
  const location = { humanized: 'Harbour', googlePlaceId: 'harbour' };
  // The event is created on the server only. The app's store does not have it, so the screen has
  // to fetch it.
  await organiser.command(
    ActionTypes.CREATE_EVENT,
    { title: 'Soup', startDate, endDate: startDate, location },
    eventId,
  );
  const brumo = createBrumoStore();
  // The profile is set after the stored state has been restored, so that restoring cannot replace
  // it.
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  store.dispatch(myProfile.updateMyProfile({ _id: organiser.id, username: 'ada' }));
});

/**
 * Puts the share screen on top of another one, so that going back has a target. Save appears once
 * the event is there. Both openings in a test use the same store, which is how a draft survives
 * `unmount`.
 */
async function open() {
  const { unmount, navigation } = openScreens(
    { EventDetails: null, EventShare: EventShareScreen },
    [{ name: 'EventDetails' }, { name: 'EventShare', params: { eventId } }],
    store,
  );
  await until(() => screen.getByRole('button', { name: 'Save' }));
  return { unmount, isOpen: () => navigation.getCurrentRoute()?.name === 'EventShare' };
}
const saveButton = () => screen.getByRole('button', { name: 'Save' });

test('sharing closes the screen at once, and a text that could not be posted is restored', async () => {
  const first = await open();
  fireEvent.changeText(screen.getByPlaceholderText(/Say something/), 'Who is in?');
  await pause();
  await stageFault(ActionTypes.SAVE_POST, { status: 500, times: 4 });
  fireEvent.press(saveButton());
  // Checked without waiting, because the screen goes back before the request is answered.
  expect(first.isOpen()).toBe(false);
  await until(() =>
    expect(store.getState().notificationBar.errorMessage).toMatch(/problem saving your post/),
  );
  first.unmount();

  // Opening the screen for the same event finds the draft that the failed attempt left behind.
  await open();
  screen.getByText('Who is in?');
  await pause();
  await act(async () => void fireEvent.press(saveButton()));
  // Takes the last command, since the failed attempts may have been received too. A text without
  // mentions is sent plain, with `richText` and `mentions` null.
  await until(async () =>
    expect((await receivedCommands(ActionTypes.SAVE_POST)).at(-1)).toMatchObject({
      rider: organiser.id,
      data: {
        data: { type: 'posts', text: 'Who is in?', richText: null, mentions: null },
        location: { humanized: 'Harbour' },
        shareable: ['ResourceOwner'],
        attachments: [{ domainRef: { id: eventId, type: 'Event' }, overlay: { title: { value: 'Soup' } } }],
      },
    }),
  );
  // The draft goes away only when the post is saved, so this also waits for the end of the
  // request.
  await until(() => expect(store.getState().drafts).toEqual({}));
});

test('an event that is shared without a text is posted once, although the response was lost', async () => {
  const first = await open();
  // The server saves the post but the app never learns of it, so it reports a connection error and
  // keeps the draft.
  await loseResponses(ActionTypes.SAVE_POST);
  fireEvent.press(saveButton());
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/No connection/));
  first.unmount();
  await open();
  fireEvent.press(saveButton());
  await until(() => expect(store.getState().drafts).toEqual({}));
  // The restored draft has kept the post's id, so the second attempt does not add a second post.
  expect(localServices.services.tables.posts.group(organiser.id)).toHaveLength(1);
});

test('the organiser can share a new event once the server has processed one of its pictures', async () => {
  const localMedia = [{ key: 'photo', path: 'photo', type: 'image', sort: 0 } as LocalMedia];
  // A picture with a `path` counts as not uploaded yet. This partial event has no owner, so Save
  // is disabled only after the fetch shows that the event is the rider's own, hence the wait
  // below.
  store.dispatch(events.updateEvent({ id: eventId, localMedia }));
  await open();
  await until(() => expect(saveButton()).toBeDisabled());
  screen.getByText(/images are still processing/);

  const media = [{ key: 'photo', type: 'image', mime: 'image/jpeg' }];
  // Uploads as a phone does: it asks for a signed address, then puts the file there. The key is
  // that of the local picture.
  const { body } = await organiser.request<{ signedUrls: { upload: { url: string } }[] }>(
    `POST v2/gallery/Event/${eventId}/uploads`,
    { media },
  );
  await fetch(body.signedUrls[0]?.upload.url ?? '', { method: 'PUT', body: 'picture' });
  await until(() => expect(saveButton()).toBeEnabled());
});
