/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Text, View } from 'react-native';
import { ActionTypes } from '@/model/commands';
import { PortalProvider } from '@/shared/portals/PortalProvider';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { localServices } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { pause, until } from '../../../test/until';
import { MentionsSearch, type MentionsSearchHandle } from './MentionsSearch';
import { toTextFields } from './toTextFields';

const handle = createRef<MentionsSearchHandle>();
const onModifyingSearch = jest.fn();

/**
 * Plays the caller that owns the rich text, since the input is controlled: each change comes back
 * as the new value. It starts with one mention, prints the converted text and the slugs as JSON
 * for `getText`, and provides the portal in which the suggestions can appear.
 */
function Composer() {
  const [richText, setRichText] = useState('Hi <@brumo://user?id=1&username=Bo>');
  const { text, mentions } = toTextFields(richText);
  return (
    <PortalProvider>
      <MentionsSearch
        ref={handle}
        value={richText}
        onChangeRichText={setRichText}
        onModifyingSearch={onModifyingSearch}
        placeholder="Comment"
        autofocus={false}
      />
      <Text testID="text">{JSON.stringify([text, mentions?.map(({ slug }) => slug).join() ?? ''])}</Text>
      <Text onPress={() => setRichText('')}>Send</Text>
      <WhitePortal name="mentions-results" />
    </PortalProvider>
  );
}

const getText = () => JSON.parse(screen.getByTestId('text').props.children);

test('the caller gets the text and the mentions', async () => {
  // The search below has to find a rider with this name, so one is created first.
  const tomas = await localServices.signUp('tomas');
  await tomas.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Tomas Ferrow' });
  // The list is positioned next to the field, wherever that is.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((callback) => callback(0, 600, 400, 44));

  renderInApp(<Composer />);
  const field = screen.getByLabelText('Comment');
  expect(getText()).toEqual(['Hi @Bo', '@Bo']);

  fireEvent.changeText(field, 'Hi @Bo and ');
  expect(getText()).toEqual(['Hi @Bo and ', '@Bo']);
  // The change before left the cursor at the end of the text, at offset 11, so the "@" is appended
  // there.
  act(() => handle.current?.atPress());
  expect(getText()).toEqual(['Hi @Bo and @', '@Bo']);
  fireEvent.changeText(field, 'Hi @Bo and @tomas');
  // Retried until the search has answered and the suggestion can be pressed.
  await until(() => fireEvent.press(screen.getByTestId('Tomas Ferrow')));
  expect(getText()).toEqual(['Hi @Bo and @Tomas Ferrow ', '@Bo,@Tomas Ferrow']);
  // False comes from mounting, true from the "@", and false from picking the suggestion. Typing
  // "tomas" adds no call, because the keyword changes but stays defined.
  expect(onModifyingSearch.mock.calls.flat()).toEqual([false, true, false]);

  // Editing a name removes the mention, since somebody else may be meant.
  fireEvent.changeText(field, 'Hi @Bo and @Toms Ferrow ');
  expect(getText()).toEqual(['Hi @Bo and @Toms Ferrow ', '@Bo']);
  fireEvent.press(screen.getByText('Send'));
  expect(getText()).toEqual(['', '']);
  // Breaking the name made the text after the "@" a keyword again, which opened the suggestions;
  // the empty value set by "Send" closed them.
  expect(onModifyingSearch.mock.calls.flat()).toEqual([false, true, false, true, false]);
  await pause();
});
