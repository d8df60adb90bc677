import { Platform } from 'react-native';
import { facebookLogin } from './facebookLogin';

const mockSteps: string[] = [];

jest.mock('expo', () => ({
  requireNativeModule: () => ({ start: async () => void mockSteps.push('start') }),
}));
jest.mock('react-native-fbsdk-next', () => {
  mockSteps.push('load');
  return {
    LoginManager: { logInWithPermissions: async () => ({ isCancelled: false }), logOut() {} },
    AccessToken: { getCurrentAccessToken: async () => ({ accessToken: 'a' }) },
  };
});

test('an iPhone starts Facebook’s SDK only for riders who sign in that way', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(await facebookLogin.getCurrentAccessToken()).toBeNull();
  expect(mockSteps).toEqual([]);

  await facebookLogin.logIn(['email']);
  expect(await facebookLogin.getCurrentAccessToken()).toEqual({ accessToken: 'a' });
  expect(mockSteps).toEqual(['start', 'load']);
});
