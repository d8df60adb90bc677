/** @localServices */
import { runInNewContext } from 'node:vm';
import { act } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import type { WebPageProps } from '@/platform/WebPage';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actionCreators as profile } from '@/store/myProfile/profileSlice';
import { localServices } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { TypeformEmbed } from './TypeformEmbed';

let mockPage: WebPageProps;
const mockInject = jest.fn();
jest.mock('@/platform/WebPage', () => ({
  WebPage(props: WebPageProps) {
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({ injectJavaScript: mockInject }));
    mockPage = props;
    return null;
  },
}));

test('the form gets the exact data of the rider, and no name or address can end the script', async () => {
  const ada = await localServices.signUp('ada');
  const { store } = createBrumoStore();
  const user = { ...ada.session.user, email: 'a+b@c.d' };
  act(() => {
    store.dispatch(session.loginSuccess({ ...ada.session, user }));
    store.dispatch(profile.updateMyProfile({ username: "O'Neil+x" }));
  });
  const [onLoad, onSubmit] = [jest.fn(), jest.fn()];
  renderInApp(
    <TypeformEmbed
      url={`${localServices.services.origin}/o'neil"</script>`}
      options={{ hideFooter: true, label: `'"</script>\u2028` }}
      params={{ location: 'Belvento', club: '' }}
      onLoad={onLoad}
      onSubmit={onSubmit}
    />,
    store,
  );
  mockPage.onLoadEnd?.();
  expect(onLoad).toHaveBeenCalledTimes(1);

  const makeWidget = jest.fn((_block: unknown, _address: string, _options: object) => ({ open() {} }));
  const window = {
    typeformEmbed: { makeWidget },
    ReactNativeWebView: { postMessage: (text: string) => mockPage.onMessage?.(text) },
  };
  const [script] = mockInject.mock.lastCall;
  expect(script).not.toMatch(/<|\u2028/);
  expect(runInNewContext(script, { window, document: { getElementById: (id: string) => id } })).toBe(true);

  const [block, address, options] = makeWidget.mock.lastCall ?? [];
  expect(block).toBe('typeform-embed');
  expect([...new URL(address ?? '').searchParams]).toEqual([
    ['typeform-welcome', '0'],
    ['username', "O'Neil+x"],
    ['email', 'a+b@c.d'],
    ['userId', ada.id],
    ['location', 'Belvento'],
  ]);
  expect(options).toMatchObject({ hideFooter: true, label: `'"</script>\u2028` });

  mockPage.onMessage?.('something else');
  expect(onSubmit).not.toHaveBeenCalled();
  (options as { onSubmit: () => void }).onSubmit();
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
