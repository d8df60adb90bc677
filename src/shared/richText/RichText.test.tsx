/** @localServices */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { ActionTypes } from '@/model/commands';
import * as links from '@/platform/links';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { staticThemeConfigs } from '@/shared/theme/themeConfigs';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../test/actAs';
import { receivedCommands } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { RichText } from './RichText';
import { SourceContext } from './SourceContext';

/**
 * Holds two valid mentions, an invalid one, a hashtag and a link with a capital first letter.
 * `%20` stands for the space in "Dawn Patrol", while `%E0` alone is not valid UTF-8, which spoils
 * the third token.
 */
const text =
  '<@brumo://user?id=u1&username=Bo> and <@brumo://club?id=c1&name=Dawn%20Patrol>, <@brumo://user?id=%E0> to #Alps: Https://brumo.test/Alps';

test('mentions, hashtags and links open, and are counted with the id of their post', async () => {
  // Warnings are expected here: for the invalid token, and for the link that fails to open with
  // the message "none".
  allowLogged('<@>', 'none');
  await actAs('ada');
  const sent = jest.spyOn(usageAnalytics, 'logEvent').mockReturnValue();
  // The first attempt to open a link fails and later ones succeed, so pressing the same link twice
  // covers both analytics events.
  const opened = jest.spyOn(links, 'openURL').mockRejectedValueOnce(new Error('none')).mockResolvedValue();
  // Mentions call `navigate`, while a hashtag dispatches a push action, so both functions are
  // recorded.
  const navigation = { navigate: jest.fn(), dispatch: jest.fn() };
  const { store } = renderInApp(
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      <SourceContext value="p1">
        <RichText text="plain" richText={text} />
      </SourceContext>
    </NavigationContext>,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('link', { name }));

  press('@Bo');
  press('@Dawn Patrol');
  // An invalid token is shown, but opens nothing.
  press('@');
  expect(navigation.navigate.mock.calls).toEqual([
    ['Profile', { profileId: 'u1' }],
    ['Club', { clubId: 'c1' }],
  ]);

  press('#Alps');
  expect(navigation.dispatch.mock.calls[0]?.[0]).toMatchObject({
    type: 'PUSH',
    payload: { name: 'HashtagFeed', params: { hashtag: 'Alps' } },
  });
  // The press doesn't wait for its command, so this polls until the local server has received it.
  await until(async () => expect(await receivedCommands(ActionTypes.HASHTAG_SELECT)).toHaveLength(1));
  const [chosen] = await receivedCommands(ActionTypes.HASHTAG_SELECT);
  expect(chosen?.data).toEqual({ hashtag: 'Alps', sourceId: 'p1' });

  press('Https://brumo.test/Alps');
  press('Https://brumo.test/Alps');
  // Opening a link is asynchronous. The success event belongs to the second press, so waiting for
  // it ensures that the list of events below is complete.
  await until(() =>
    expect(sent).toHaveBeenCalledWith('hyperlink_follow', { url: opened.mock.calls[0]?.[0] }),
  );
  expect(opened).toHaveBeenCalledWith('https://brumo.test/Alps');
  // The invalid mention leaves no entry, since its press returns before anything is logged.
  expect(sent.mock.calls.map(([name]) => name)).toEqual([
    'mention_follow',
    'mention_follow',
    'hashtag_select',
    'hyperlink_follow_error',
    'hyperlink_follow',
  ]);

  // Mentions of the signed-in rider are highlighted.
  const highlighted = { backgroundColor: staticThemeConfigs.light.textHighlight };
  expect(screen.getByText('@Bo')).not.toHaveStyle(highlighted);
  act(() => void store.dispatch(profileActionCreators.updateMyProfile({ _id: 'u1' })));
  expect(screen.getByText('@Bo')).toHaveStyle(highlighted);
});
