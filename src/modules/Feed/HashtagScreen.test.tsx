/** @localServices */
import { screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actAs } from '../../../test/actAs';
import { openScreens } from '../../../test/openScreens';
import { until } from '../../../test/until';
import { HashtagScreen } from './HashtagScreen';

test('a link opens the posts of a hashtag with an umlaut', async () => {
  const ada = await actAs('ada');
  await ada.command(ActionTypes.SAVE_POST, { data: { type: 'posts', text: 'Sunny #münchen' } });
  const { store } = createBrumoStore();
  store.dispatch(session.loginSuccess(ada.session));
  // Encoded as in a link, "m%C3%BCnchen". The screen has to decode it before it asks for posts, or
  // the tag would not match the one in the saved text.
  const hashtag = encodeURIComponent('münchen');
  openScreens({ HashtagFeed: HashtagScreen }, [{ name: 'HashtagFeed', params: { hashtag } }], store);
  // getByText throws while the post is missing, and the wait tries again until it doesn't.
  await until(() => screen.getByText(/Sunny/));
});
