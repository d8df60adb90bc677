/*
 * Renders one comment with its avatar, name, text and delivery state, and wraps it in a swipe row
 * with a single action unless the thread is read-only. Nothing is deleted or reported here: the
 * item only calls the thread's handlers. `onDelete` can be reached in two ways, by a confirmed
 * swipe or through the retry offer of a comment that was refused.
 */
import { StyleSheet, View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Comment } from '@/model/records';
import {
  ACTION_BTN_WIDTH,
  ActionableButton,
  ActionableButtonsWrap,
} from '@/shared/components/ActionableButton';
import { ActivityPostedAt } from '@/shared/components/activityTexts';
import { UserAvatar } from '@/shared/components/avatars';
import { Row } from '@/shared/components/layout';
import { SwipeRow } from '@/shared/components/SwipeRow';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { Touchable } from '@/shared/components/Touchable';
import { confirm } from '@/shared/modals/confirm';
import { DeliveryStatus } from '@/shared/outbox/DeliveryStatus';
import { offerRetry } from '@/shared/outbox/offerRetry';
import { ProfileLink } from '@/shared/profile/ProfileLink';
import { ScreenName } from '@/shared/profile/useFollowButton';
import { RichText } from '@/shared/richText/RichText';
import { SourceContext } from '@/shared/richText/SourceContext';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall } from '@/shared/typography';
import { truncate, withName } from '@/shared/utilities/names';
import { InteractiveUsername } from '../InteractiveUsername';
import { useCanDeleteComment } from './useCanDeleteComment';
import type { ShownComment } from './useQueuedComments';

/**
 * `onDelete` takes a `ShownComment` because the comment may still be in the outbox and carry a
 * delivery state.
 */
interface CommentItemProps {
  item: ShownComment;
  highlight?: boolean;
  readOnly?: boolean;
  onDelete: (comment: ShownComment) => void;
  onReport: (comment: Comment) => void;
}

/** A comment. A swipe lets riders delete it if they may, and otherwise report it. */
export function CommentItem({ item, highlight, readOnly, onDelete, onReport }: CommentItemProps) {
  // Called before the early return below, since hooks must run in the same order on every render.
  const canDelete = useCanDeleteComment(item);
  const content = <Content item={item} highlight={highlight} onDelete={onDelete} />;
  // Drops only the swipe. `Content` still has `onDelete`, so a refused comment can be sent again
  // or deleted here too.
  if (readOnly) return content;
  // A rider may have written several.
  const name = [item.authorName, truncate(item.text ?? '', 60)].filter(Boolean).join(', ');
  // `name` tells the buttons of different rows apart for screen readers. The comment "Nice bike"
  // without an author's name gives "Delete: Nice bike"; with one, the name comes first, followed
  // by a comma.
  const option = canDelete ? (
    <ActionableButton
      icon={IconNames.Trash}
      label={I18n.t('client.commentsScreen.deleteConfirmation.swipeLabel')}
      of={name}
      isDestructive
      onPress={async () => {
        // A cancelled dialog resolves to false and leaves the comment as it is.
        if (await confirmDeletion()) onDelete(item);
      }}
    />
  ) : (
    <ActionableButton
      icon={IconNames.Warning}
      label={I18n.t('client.commentsScreen.reportSwipeLabel')}
      of={name}
      // By then the report covers it.
      closesAfter={700}
      onPress={() => onReport(item)}
    />
  );
  return (
    <SwipeRow width={ACTION_BTN_WIDTH} actions={<ActionableButtonsWrap>{option}</ActionableButtonsWrap>}>
      {content}
    </SwipeRow>
  );
}

function confirmDeletion(): Promise<boolean> {
  // The key names a group of texts, so `t` returns an object with the title, the description and
  // both button labels.
  const texts = I18n.t('client.commentsScreen.deleteConfirmation');
  return confirm({
    title: texts.title,
    message: texts.description,
    cancel: texts.cancel,
    confirm: texts.delete,
    isDestructive: true,
  });
}

/**
 * The row itself, kept apart from the swipe so that read-only threads can show it alone.
 */
function Content({ item, highlight, onDelete }: Pick<CommentItemProps, 'item' | 'highlight' | 'onDelete'>) {
  const { COMMENT_FOLLOW_BUTTON_VISIBLE } = useConfig();
  const { textButtonInline, textButtonSecondary } = useTheme();
  const { id, userId, authorName, profilePhotoUrl, accountTypes, richText, text, createdAt } = item;
  // A comment without a state counts as delivered, which covers those that come from the store
  // rather than from the outbox.
  const { state = 'delivered' } = item;
  // Decides both the colour of the status and whether the row gets the button at its end. That
  // button is rendered last and fills the whole row, so it lies over the avatar and the name: a
  // press anywhere offers to retry instead of opening the profile.
  const isRefused = state === 'refused';
  return (
    <SourceContext value={id}>
      <CommentRow highlighted={highlight}>
        <ProfileLink profileId={userId} username={authorName}>
          <UserAvatar profileId={userId} source={{ uri: profilePhotoUrl }} accountTypes={accountTypes} />
        </ProfileLink>
        <CommentColumn>
          <InteractiveUsername
            profileId={userId}
            username={authorName}
            accountTypes={accountTypes}
            screenName={ScreenName.COMMENT}
            followButtonVisible={COMMENT_FOLLOW_BUTTON_VISIBLE}
          />
          <RichText text={text} richText={richText} textStyle={textStyle} />
          <DeliveryStatus
            message={{ state, createdAt }}
            color={isRefused ? textButtonInline : textButtonSecondary}
            Text={BodySmall}
          >
            <ActivityPostedAt>
              <TimeAgo time={createdAt} />
            </ActivityPostedAt>
          </DeliveryStatus>
        </CommentColumn>
        {isRefused && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={withName(I18n.t('client.outbox.notSent'), text)}
            style={StyleSheet.absoluteFill}
            onPress={() => offerRetry(id, () => onDelete(item))}
          />
        )}
      </CommentRow>
    </SourceContext>
  );
}

const CommentRow = styled(Row)<{ highlighted?: boolean }>((theme, { highlighted }) => ({
  padding: spacing(2),
  backgroundColor: highlighted ? theme.rowHighlighted : theme.cardBackground,
}));
/**
 * Takes the width that the avatar leaves, so that long texts wrap inside the row.
 */
const CommentColumn = styled(View)({ flex: 1, gap: 2, paddingLeft: spacing(1) });
/**
 * Defined once, so `RichText` gets the same style object on every render.
 */
const textStyle = { fontSize: 14, lineHeight: 18 };
