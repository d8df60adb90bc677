import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { useFollow } from './useFollow';

/** The screens with a follow button, for the analytics. */
export enum ScreenName {
  POST = 'post',
  PROFILE = 'profile',
  RIDER = 'rider',
  COMMENT = 'comment',
}

/** The shared logic of all follow buttons. */
export function useFollowButton(profileId: string, screenName: ScreenName) {
  const { isFollowing, toggleFollow } = useFollow(profileId);
  const press = () => {
    Analytics.logEvent(isFollowing ? Prefixes.UNFOLLOW : Prefixes.FOLLOW)
      [`from_${screenName}`]()
      .send();
    void toggleFollow();
  };
  const title = I18n.t(`client.profilePage.buttonBar.follow.${isFollowing ? 'inactive' : 'active'}`);
  return { isFollowing, title, press };
}
