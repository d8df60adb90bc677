/*
 * Lays out the head of a post: the avatar, a column of texts and an optional menu button. The name
 * comes from the store if the profile is there, while the picture and the account types come from
 * the post itself. The parent, the place, the time and the menu can each be absent, and the column
 * simply closes up.
 */
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Post, PostParent } from '@/model/records';
import { ActivityPostedAt } from '@/shared/components/activityTexts';
import { UserAvatar } from '@/shared/components/avatars';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { ProfileLink } from '@/shared/profile/ProfileLink';
import { ScreenName } from '@/shared/profile/useFollowButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withName } from '@/shared/utilities/names';
import { useAppSelector } from '@/store/hooks';
import { ActivityPostLocation } from './ActivityPostLocation';
import { InteractiveUsername } from './InteractiveUsername';
import { ParentRow } from './ParentRow';

interface AuthorRowProps {
  profileId: string;
  item: Post;
  /**
   * Disables the follow link and dims the menu button. The links to the profile, the place and the
   * parent still work.
   */
  readOnly?: boolean;
  /**
   * Shows a label in place of the time, and only where the configuration displays timestamps.
   */
  isPinned?: boolean;
  /**
   * Without this function there is no menu button at all.
   */
  openActionSheet?: () => void;
  parent?: PostParent | null;
}

/** Who wrote a post, where and when, and what can be done with it. */
export function AuthorRow(props: AuthorRowProps) {
  const { profileId, item, readOnly, isPinned, openActionSheet, parent } = props;
  const { DISPLAY_FEED_TIMESTAMPS } = useConfig();
  // The user's own profile is kept apart from those of other riders, so it is looked up first. A
  // loaded profile wins over the name stored in the post, and so a changed name shows on old posts
  // too. With no profile, or one with an empty username, authorName is used.
  const username = useAppSelector(
    ({ myProfile, domain }) =>
      (profileId === myProfile._id ? myProfile : domain.profiles[profileId])?.username || item.authorName,
  );
  return (
    <ActivityItemContent>
      <ProfileLink profileId={profileId} username={username}>
        <PostItemUserAvatar
          profileId={profileId}
          source={{ uri: item.profilePhotoUrl }}
          accountTypes={item.accountTypes}
        />
      </ProfileLink>
      <Texts>
        {parent && <ParentRow parent={parent} />}
        <InteractiveUsername
          profileId={profileId}
          username={username}
          accountTypes={item.accountTypes}
          screenName={ScreenName.POST}
          followButtonVisible
          disabled={readOnly}
        />
        <ActivityPostLocation post={item} />
        {DISPLAY_FEED_TIMESTAMPS && (
          <ActivityPostedAt numberOfLines={1}>
            {isPinned ? (
              I18n.t('client.newsFeedTab.pinnedPost')
            ) : (
              // A post whose pictures never arrived is never published.
              <TimeAgo time={item.publishedAt ?? item.createdAt} />
            )}
          </ActivityPostedAt>
        )}
      </Texts>
      {openActionSheet && (
        <MoreButton
          testID={`post-action-sheet-${item.id}`}
          accessibilityRole="button"
          accessibilityLabel={withName(I18n.t('client.newsFeedTab.postButtons.options'), username)}
          disabled={readOnly}
          onPress={openActionSheet}
          style={readOnly && { opacity: 0.5 }}
        >
          <StyledMoreIcon />
        </MoreButton>
      )}
    </ActivityItemContent>
  );
}

/**
 * A component and not a constant element, because the theme's color comes from a hook.
 */
const StyledMoreIcon = () => <Icon name={IconNames.More} size={45} color={useTheme().buttonSecondary} />;

const ActivityItemContent = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  paddingVertical: spacing(1),
});
const PostItemUserAvatar = styled(UserAvatar)({ margin: 3 });
/**
 * Takes the width that the avatar and the menu button leave, which pushes the button to the right
 * edge and gives long names a limit to be truncated at.
 */
const Texts = styled(View)({ flex: 1 });
/** In the corner, beside the name. */
const MoreButton = styled(IconTouchArea)({ alignSelf: 'flex-start', marginTop: -spacing(1) });
