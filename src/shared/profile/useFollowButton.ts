import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { useFollow } from './useFollow';

/** Where a rider is followed. */
export enum ScreenName {
  POST = 'post',
  PROFILE = 'profile',
  RIDER = 'rider',
  COMMENT = 'comment',
}

/** What the buttons that follow a rider have in common. */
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
