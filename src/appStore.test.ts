/** @localServices */
import { http } from '@/api/http';
import { v2ApiUrl } from '@/api/urls';
import { store } from '@/appStore';
import { getCurrentUserId } from '@/core/currentUserId';
import type { RiderProfile } from '@/model/records';
import { actionCreators as session } from '@/store/auth/authSlice';
import { localServices } from '../test/localServices';

// Nothing is rendered here: importing `@/appStore` creates the store and connects it to the
// server.
test('requests are sent for the stored rider even without screens', async () => {
  const ada = await localServices.signUp('ada');
  store.dispatch(session.loginSuccess(ada.session));
  expect(getCurrentUserId()).toBe(ada.id);
  // The request names no rider, so the id in the answer shows whose session it was sent with.
  expect((await http.get<RiderProfile>(`${v2ApiUrl}/profiles`)).data._id).toBe(ada.id);
});
