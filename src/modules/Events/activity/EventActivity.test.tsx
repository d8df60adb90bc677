/** @localServices */
import { fireEvent, screen } from '@testing-library/react-native';
import { outbox } from '@/api/outbox';
import { ActionTypes } from '@/model/commands';
import { countComment } from '@/modules/Posts/comments/countComment';
import * as alerts from '@/platform/alerts';
import * as textInput from '@/platform/ColoredTextInput';
import { getEvent } from '@/store/domain/events';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { localServices } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { signInAs } from '../../../../test/signInAs';
import { until } from '../../../../test/until';
import { EventActivity } from './EventActivity';

// Plays one story on the local services: two riders accept an event, then one of them comments on
// it and deletes the comment. The reservations are made before the screen opens, so that its first
// tab has guests to show. Each later step first waits for the result of the one before it.
test('a rider sees who comes, comments on the event, and deletes the comment', async () => {
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
  // Answers an alert at once by pressing its second button, so the deletion below needs no further
  // step to confirm it.
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1]?.onPress?.());
  const { services, signUp } = localServices;
  const ada = await signInAs('ada');
  const bert = await signUp('bert');
  services.tables.profiles.update(ada.id, { username: 'Ada' });
  const startDate = services.now() + 60_000;
  await bert.command(ActionTypes.CREATE_EVENT, { title: 'Soup', startDate, endDate: startDate }, 'soup');
  for (const guest of [ada, bert])
    await guest.command(ActionTypes.ADD_EVENT_RESERVATION, { id: 'soup', status: 'accepted' });

  const { store } = openScreens({ EventActivity }, [{ name: 'EventActivity', params: { eventId: 'soup' } }]);
  // Hands accepted commands to `countComment` with this test's store. Only the screen is opened
  // here, so the test makes this link itself.
  outbox.onAccepted((command) => countComment(store, command));
  // Tells the store who the rider is. Of the two guests, just Bert then gets a button to follow.
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
  await until(() => screen.getByText('Ada'));
  // There is no button to follow oneself.
  expect(screen.getAllByRole('button', { name: /^Follow/i })).toHaveLength(1);

  // The count in the app's store, then the one in the services' table. `[1, 1]` means that both
  // have counted the comment, `[0, 0]` that both have taken it back.
  const counts = () => [
    getEvent(store.getState(), 'soup').commentCount,
    services.tables.events.get('soup')?.commentCount,
  ];
  fireEvent.press(screen.getByRole('tab', { name: 'Comments' }));
  await until(() => screen.getByText('Nothing to show'));
  fireEvent.changeText(screen.getByLabelText('Add a comment...'), 'Is there bread?');
  fireEvent.press(screen.getByRole('button', { name: 'Post' }));
  await until(() => screen.getByText('Is there bread?'));
  await until(() => expect(counts()).toEqual([1, 1]));
  fireEvent.press(screen.getByRole('button', { name: /^Delete/ }));
  await until(() => screen.getByText('Nothing to show'));
  await until(() => expect(counts()).toEqual([0, 0]));
});
