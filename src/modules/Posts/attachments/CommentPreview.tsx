/*
 * Shows the first few comments of a post, with a button below them that leads to the whole thread.
 * Comments and button share one handler, which records the analytics event, reports the engagement
 * and then navigates. The comments come from the attachment, while the post itself supplies the
 * ids, the author and the type that the comments screen receives.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { EngagementTypes } from '@/model/feeds';
import type { Post } from '@/model/records';
import type { CommentPreviewAttachment } from '@/model/records/attachment';
import { SignedInRoutes } from '@/model/routes';
import { TextButton } from '@/shared/components/buttons';
import { Touchable } from '@/shared/components/Touchable';
import { InlineUsername } from '@/shared/profile/InlineUsername';
import { RichText } from '@/shared/richText/RichText';
import { ShowMoreText } from '@/shared/richText/ShowMoreText';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { postOwner } from '../postOwner';

interface Props extends Omit<CommentPreviewAttachment, 'contentType'> {
  item: Post;
  readOnly?: boolean;
  onEngage?: (type: EngagementTypes) => void;
}

/** The first comments on a post. Each links to its place in the thread. */
export function CommentPreview({ comments, item, readOnly, onEngage }: Props) {
  const navigation = useNavigation();
  const { textLowContrast } = useTheme();
  // The configuration sets how many comments are shown; if there are fewer, all of them are.
  const shownComments = comments.slice(0, useConfig().COMMENT_PREVIEW_SIZE);
  // Has to stay below the hooks above, since React needs the same hooks in each render. It also
  // keeps the button from standing alone.
  if (!shownComments.length) return null;

  // A pressed comment passes its id as the anchor. The button passes none, and the parameter is
  // then left out altogether instead of being sent as undefined.
  const openComments = (anchor?: string) => {
    const { id: postId, ownerId, authorName, data } = item;
    Analytics.logEvent(Prefixes.POST)
      .comment_nav_from_preview()
      .sendWithParameters({ postId, userId: ownerId });
    // Optional, since the card can also be rendered without a listener for engagement.
    onEngage?.(EngagementTypes.POST_NAV_COMMENTS);
    navigation.navigate(SignedInRoutes.Comments, {
      postId,
      ownerId: postOwner(item),
      authorName,
      postType: data.type,
      readOnly,
      origin: 'comment-preview',
      viewedCommentPreview: true,
      ...(anchor && { anchor }),
    });
  };

  return (
    <Container>
      {shownComments.map(({ id, authorName, userId, text, richText }) => (
        <Touchable key={id} accessibilityRole="link" onPress={() => openComments(id)}>
          <ShowMoreText>
            <InlineUsername username={authorName} profileId={userId} />
            <RichText text={text} richText={richText} />
          </ShowMoreText>
        </Touchable>
      ))}
      <TextButton
        size="sm"
        title={I18n.t('client.commentsScreen.commentPreview.viewCommentsBtn')}
        color={textLowContrast}
        viewStyles={leftAligned}
        textStyles={notUppercase}
        onPress={() => openComments()}
      />
    </Container>
  );
}

const Container = styled(View)({
  paddingTop: spacing(0.5),
  paddingHorizontal: spacing(0.5),
  gap: spacing(0.5),
});
const leftAligned = { alignItems: 'flex-start', paddingHorizontal: 0 } as const;
const notUppercase = { textTransform: 'none' } as const;
