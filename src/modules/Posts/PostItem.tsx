/*
 * Draws a post as a column of blocks: author, text, media, cards and footer, in the order that
 * arrangePost derives from its attachments. Whether the post may be shared is worked out once and
 * given to both the menu and the footer. The hooks for the menu and for engagement are given the
 * post's id rather than the whole post, and sharing looks the post up at the moment of the press.
 * While the post is in view, an effect reports the impression and the view event.
 */
import { Fragment, memo, type ReactNode, useEffect } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { getCurrentUserId } from '@/core/currentUserId';
import { LayoutOrderingKeys, NamedFeeds } from '@/model/entities';
import type { PostAttachment } from '@/model/records';
import { useMonitorContext } from '@/shared/monitor/MonitorProvider';
import { SourceContext } from '@/shared/richText/SourceContext';
import { getPost } from '@/store/domain/posts';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getIsFollowing } from '@/store/myProfile/selectors';
import { AuthorRow } from './AuthorRow';
import { Attachment } from './attachments/Attachment';
import { canShare } from './canShare';
import { FeedKeyDebug } from './FeedKeyDebug';
import { ItemWrapper } from './ItemWrapper';
import { PostFooterContainer } from './PostFooterContainer';
import { PostMediaGallery } from './PostMediaGallery';
import type { PostItemProps } from './postItemProps';
import { arrangePost } from './postLayout';
import { TextBody } from './TextBody';
import { useEngage } from './useEngage';
import { usePostMenu } from './usePostMenu';
import { useSharePost } from './useSharePost';

/**
 * One post, in a list or alone. Its parts get only the fields that they show, and their handlers read the post from the
 * store, so that a like renders only the footer again.
 */
export const PostItem = memo(function PostItem(props: PostItemProps) {
  const { item, feed, readOnly, inViewport } = props;
  const { id, ownerId, data, parent, attachments } = item;
  const { SHARING_PREFER_POST_ICON, FEED_KEYS_DEBUG_VISIBLE } = useConfig();
  const { getState } = useAppStore();
  const monitor = useMonitorContext();
  const sharePost = useSharePost();
  const isShareable = useIsShareable(props);
  const openMenu = usePostMenu({
    postId: id,
    ownerId,
    feed,
    canShare: isShareable,
    canModeratePost: props.canModeratePost,
    pinAction: props.pinAction,
    namespace: props.namespace,
    onHide: props.onHide,
    onEditPost: props.onEditPost,
  });

  // A post that is rendered but not in view isn't counted; an undefined inViewport means not in
  // view too.
  useEffect(() => {
    if (!inViewport) return;
    monitor.impression(item);
    const parameters = { postId: item.id, feed, userId: getCurrentUserId() };
    Analytics.logEvent(Prefixes.POST).view().sendWithParameters(parameters);
  }, [inViewport, item, feed, monitor]);

  const engage = useEngage(id);
  // The post is read on the press and not taken from the render, so what is shared includes later
  // changes. If the store no longer has its data, the press does nothing.
  const share = async () => {
    const post = getPost(getState(), id);
    if (post.data) await sharePost(post, 'icon');
  };

  // A layout may name cards one by one, while `cards` and `footerCards` are the groups shown by
  // the two attachment blocks.
  const { ordering, cards, footerCards } = arrangePost(attachments);
  const renderAttachment = (attachment: PostAttachment, index: number) => (
    <Attachment key={index} attachment={attachment} item={item} readOnly={readOnly} onEngage={engage} />
  );
  // The `satisfies` at the end makes the compiler demand a block for each layout key. The wider
  // type with string keys is there for the lookup below, where a layout may contain names that
  // this application doesn't know.
  const blocks: Readonly<Record<string, ReactNode>> = {
    [LayoutOrderingKeys.AUTHOR_ROW]: (
      <AuthorRow
        profileId={ownerId}
        item={item}
        readOnly={readOnly}
        isPinned={props.isPinned}
        openActionSheet={openMenu}
        // In a club's own feed, its posts don't name the club.
        parent={parent?.domain?.toLowerCase() === feed ? null : parent}
      />
    ),
    [LayoutOrderingKeys.TEXT_BODY]: 'text' in data && <TextBody text={data.text} richText={data.richText} />,
    [LayoutOrderingKeys.MEDIA_GALLERY]: (
      <PostMediaGallery
        item={item}
        active={props.active}
        inViewport={inViewport}
        mediaAutoplay={props.mediaAutoplay}
        onEngage={engage}
      />
    ),
    [LayoutOrderingKeys.ATTACHMENTS]: cards.map(renderAttachment),
    [LayoutOrderingKeys.ACTIVITY_BAR]: (
      <PostFooterContainer
        post={item}
        readOnly={readOnly}
        canShare={isShareable && SHARING_PREFER_POST_ICON}
        onShare={share}
        onEngage={engage}
      />
    ),
    [LayoutOrderingKeys.FOOTER_ATTACHMENTS]: footerCards.map(renderAttachment),
  } satisfies Record<LayoutOrderingKeys, ReactNode>;

  return (
    <SourceContext value={id}>
      <ItemWrapper>
        {ordering.map((key, index) => {
          // A key names either the content type of a card or one of the blocks, and a card comes
          // first. "text_segment" shows the first card of that type, "author_row" falls through to
          // the block, and an unknown name gives undefined, which renders nothing.
          const card = cards.find(({ contentType }) => contentType === key);
          const block = card ? renderAttachment(card, index) : blocks[key];
          // biome-ignore lint/suspicious/noArrayIndexKey: a post may name a block twice
          return <Fragment key={`${key}${index}`}>{block}</Fragment>;
        })}
        {FEED_KEYS_DEBUG_VISIBLE && feed === NamedFeeds.COMBINED && <FeedKeyDebug feedKeys={item.feedKeys} />}
      </ItemWrapper>
    </SourceContext>
  );
});

/**
 * The selector returns a boolean, so other changes to the profile or the followed riders render
 * the post again only if the answer changes.
 */
function useIsShareable({ item, disableSharing, readOnly, isMember }: PostItemProps): boolean {
  const { SHARING_ENABLED, SHARING_SHAREABLE_USER_IDS } = useConfig();
  return useAppSelector((state) =>
    canShare(
      {
        disableSharing,
        readOnly,
        isMember,
        isAdmin: state.myProfile.isAdmin,
        isMine: item.ownerId === state.myProfile._id,
        isFollowing: getIsFollowing(state, { profileId: item.ownerId }),
        isEnabled: SHARING_ENABLED,
        shareableUserIds: SHARING_SHAREABLE_USER_IDS,
      },
      item,
    ),
  );
}
