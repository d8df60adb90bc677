import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Comment } from '@/model/records';
import { createUuid } from '@/platform/ids';
import { keepFocus } from '@/platform/keepFocus';
import { InlineActionButton } from '@/shared/components/buttons';
import { KeyboardAvoidingContainer, ThemedBackground } from '@/shared/components/themedContainers';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { toTextFields } from '@/shared/richText/toTextFields';
import { spacing } from '@/shared/theme/sizes';
import { useAppSelector } from '@/store/hooks';
import { ToolBar } from './ToolBar';
import { useCommentDraft } from './useCommentDraft';

/** A comment as the input creates it. The screen of the thread adds the remaining fields. */
export type WrittenComment = Omit<Comment, 'id' | 'ownerId' | 'createdAt'>;

interface CommentsScreenProps {
  threadId: string;
  threadType: Comment['threadType'];
  /** Rejects when the server refuses the comment. */
  saveComment: (comment: WrittenComment) => Promise<void>;
  /** The initial content of the input. */
  initData?: SignedInParams['Comments']['data'];
  /** The thread, above the input. */
  children: ReactNode;
}

/** A thread with an input for the next comment. */
export function CommentsScreen({
  threadId,
  threadType,
  saveComment,
  initData,
  children,
}: CommentsScreenProps) {
  const profile = useAppSelector(({ myProfile }) => myProfile);
  const [richText, setRichText, clearDraft] = useCommentDraft(
    threadId,
    initData?.data.richText ?? initData?.data.text,
  );
  const textFields = toTextFields(richText);
  const text = textFields.text.trim();

  const [send] = useAsyncTask(async () => {
    // The thread shows the comment from here on, also while it waits in the outbox.
    clearDraft();
    await saveComment({
      ...textFields,
      text,
      userId: profile._id,
      authorName: profile.username,
      profilePhotoUrl: getUserAvatarUrl(profile),
      clientId: createUuid(),
      authorIsAdmin: profile.isAdmin,
      threadId,
      threadType,
      postId: threadId,
    });
  }, I18n.t('client.commentsScreen.saveError'));

  return (
    <ThemedBackground>
      <KeyboardAvoidingContainer>
        {children}
        <ToolBar>
          <MentionsSearch
            value={richText}
            onChangeRichText={setRichText}
            accessibilityLabel={I18n.t('client.commentsScreen.commentPreview.viewCommentsBtn')}
            autofocus={false}
            searchBoxPosition="top"
          />
          {/* The input keeps the focus, so that the rider can write the next comment at once. */}
          <View {...keepFocus}>
            <InlineActionButton
              title={I18n.t('client.commentsScreen.commentButton')}
              disabled={!text}
              viewStyles={{ paddingHorizontal: spacing(1.5) }}
              onPress={() => void send()}
            />
          </View>
        </ToolBar>
      </KeyboardAvoidingContainer>
    </ThemedBackground>
  );
}
