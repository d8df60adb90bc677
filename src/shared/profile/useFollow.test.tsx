/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fetchMyProfile, fetchProfile } from '@/api/profiles';
import { ActionTypes } from '@/model/commands';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../test/actAs';
import { holdResponses } from '../../../test/holdResponses';
import { localServices, receivedCommands, stageFault } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { RidersFollowButton } from './RidersFollowButton';

// Presses the real follow button against the local services and compares the counts on both
// profiles with the commands that arrived. The first test covers quick taps and a refused
// unfollow, the second covers responses that were requested before the follow but stored after it.
test('a tap follows at once, quick taps send one command, and a refusal undoes everything', async () => {
  const [ada, bo] = [await actAs('ada'), await localServices.signUp('bo')];
  const { store } = renderInApp(<RidersFollowButton profileId={bo.id} username="Bo" />);
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id }));
  store.dispatch(domainActionCreators.profile.updateProfile({ _id: bo.id, followersCount: 7 }));

  // My number of followed riders comes first, then the other rider's number of followers. One
  // follow has to move both by one.
  const counts = () => {
    const { myProfile, domain } = store.getState();
    return [myProfile.followingCount, domain.profiles[bo.id]?.followersCount];
  };
  const tap = (title: string) => fireEvent.press(screen.getByText(title));
  // Saves are listed before deletes, whatever order they arrived in. The filter leaves out
  // commands that don't mention this rider.
  const sent = async () =>
    [
      ...(await receivedCommands(ActionTypes.SAVE_SUBSCRIBER)),
      ...(await receivedCommands(ActionTypes.DELETE_SUBSCRIBER)),
    ]
      .filter(({ data }) => JSON.stringify(data).includes(bo.id))
      .map(({ type }) => type);

  // Three taps within the 500 ms pause, which each restarts: 7 followers become 8, then 7, then 8,
  // and only the final follow is sent.
  tap('FOLLOW');
  // The profile may be loaded in the meantime with only the number of followers.
  const counted = { _id: bo.id, initial: false, followersCount: 8, followers: [] };
  // This list of followers lacks me although the count of 8 includes me. The next tap must still
  // bring it down to 7.
  store.dispatch(domainActionCreators.profile.updateProfile(counted));
  expect(counts()).toEqual([1, 8]);
  tap('FOLLOWING');
  expect(counts()).toEqual([0, 7]);
  tap('FOLLOW');
  await until(async () => expect(await sent()).toEqual([ActionTypes.SAVE_SUBSCRIBER]));
  screen.getByText('FOLLOWING');

  // Has to be staged before the tap, whose command it refuses.
  await stageFault(ActionTypes.DELETE_SUBSCRIBER, { status: 500 });
  tap('FOLLOWING');
  // Read right after the tap, while the command still waits for its pause, so this is the
  // optimistic state.
  expect(counts()).toEqual([0, 7]);
  await until(() => screen.getByText('FOLLOWING'));
  expect(counts()).toEqual([1, 8]);
  expect(store.getState().notificationBar.errorMessage).toBe("Couldn't unfollow user right now");
});

test('late responses with both profiles undo no follow, and count none twice', async () => {
  const [eve, dan] = [await actAs('eve'), await localServices.signUp('dan')];
  const { store } = renderInApp(<RidersFollowButton profileId={dan.id} username="Dan" />);
  const load = async () => {
    const [myProfile, otherProfile] = await Promise.all([fetchMyProfile(), fetchProfile(dan.id)]);
    store.dispatch(profileActionCreators.updateMyProfile(myProfile.data));
    store.dispatch(domainActionCreators.profile.updateProfile({ ...otherProfile.data, initial: false }));
  };
  await act(load);
  // This second load begins before the tap, and its results reach the store only on release.
  const responses = await holdResponses(load);
  fireEvent.press(screen.getByText('FOLLOW'));
  // The key is the follower's id, then the followed rider's. Waiting for it makes sure that the
  // follow is complete on the server before the held responses arrive.
  await until(() => localServices.services.tables.follows.has(`${eve.id}:${dan.id}`));
  await act(responses.release);
  expect(store.getState().myProfile).toMatchObject({ followingCount: 1, following: [{ _id: dan.id }] });
  expect(store.getState().domain.profiles[dan.id]).toMatchObject({ followersCount: 1 });
});
