/*
 * Shows a thread from two sources: comments that are queued in the outbox and comments in the
 * store. Fetched pages are written to the store under the thread's namespace, and the list reads
 * them back by key in `getItems`. Deletion first looks up the comment's current delivery state,
 * because that decides whether the outbox, the server or both must be told and whether the count
 * changes.
 */
import { useNavigation } from '@react-navigation/native';
import { outbox } from '@/api/outbox';
import { outboxEntries } from '@/api/outboxEntries';
import { deleteComment } from '@/api/posts';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { Comment } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import type { PageRequest } from '@/shared/lists/dataSource';
import { ListContainer } from '@/shared/lists/ListContainer';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { deliveryStateOf } from '@/shared/outbox/deliveryState';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useToast } from '@/shared/toasts/useToast';
import { domainActionCreators } from '@/store/domain';
import { deletionOf } from '@/store/domain/deletionOf';
import { generateList } from '@/store/domain/lists';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { CommentItem } from './CommentItem';
import { changeCommentCount } from './countComment';
import type { CommentsPage } from './fetchComments';
import { type ShownComment, useQueuedComments } from './useQueuedComments';

interface CommentsProps {
  /** The post's or the event's id. */
  threadId: string;
  fetchComments: (params: PageRequest) => Promise<CommentsPage>;
  readOnly?: boolean;
  /** The id of the comment at which the thread opens. */
  anchor?: string;
}

/**
 * The list renders 21 rows at first, which covers a full page.
 */
const PAGE_SIZE = 20;

/** A thread, with the newest comment at the bottom, next to the input. */
export function Comments({ threadId, fetchComments, readOnly, anchor }: CommentsProps) {
  // Loading, showing and removing keys must all use this same namespace, or the list would not
  // find its comments.
  const namespace = `${threadId}:comments`;
  const store = useAppStore();
  const { dispatch } = store;
  const navigation = useNavigation();
  const notificationBar = useNotificationBar();
  const toast = useToast();
  const myId = useMyProfileId();
  // Holds the comments of all threads; `getItems` picks this thread's by their keys.
  const comments = useAppSelector(({ domain }) => domain.comments);
  const queued = useQueuedComments(threadId);
  const update = useOptimisticUpdate();

  // The request is spread last, so a limit in it would replace `PAGE_SIZE`.
  async function loadPage(request?: PageRequest) {
    const page = await fetchComments({ limit: PAGE_SIZE, ...request });
    // Stored before the page is returned, so that the keys in it can already be resolved when the
    // list gets them.
    if (page?.entities) dispatch(domainActionCreators.updateComments(page.entities, namespace));
    return page;
  }

  // The state passed in is dropped, since it dates from the last render and may be out of date.
  async function remove({ state: _, ...comment }: ShownComment) {
    // The server may have accepted it since the rider was asked.
    const entry = outboxEntries.all().find(({ command }) => command.id === comment.id);
    // Undefined if the outbox has no entry, as for an older comment. The four cases: a refused
    // comment only leaves the outbox; a waiting one leaves it and is also deleted on the server,
    // uncounted; a delivered one is deleted on the server, then leaves the outbox and lowers the
    // count by 1; one without an entry does the same without the outbox.
    const state = entry && deliveryStateOf(entry);
    // A delivered comment stays in the outbox until the server has deleted it: after a refusal it is shown again.
    if (state === 'waiting' || state === 'refused') outbox.remove(comment.id);
    // The server doesn't know a comment that it has refused.
    if (state !== 'refused') {
      const deletion = { ...deletionOf('comments', comment.id), send: () => deleteComment(myId, comment) };
      const fallbackMessage = I18n.t('client.commentsScreen.deleteCommentError');
      // If the deletion fails, the method ends here: the count stays, a delivered entry remains in
      // the outbox and no success is shown.
      if (!(await update(deletion, true, fallbackMessage))) return;
      if (state === 'delivered') outbox.remove(comment.id);
      // One that was still waiting has not been counted.
      if (state !== 'waiting') changeCommentCount(store, threadId, -1);
    }
    notificationBar.success(I18n.t('client.commentsScreen.deleteCommentSuccess'));
  }

  const report = ({ id, userId, authorName }: Comment) =>
    navigation.navigate(SignedInRoutes.Report, {
      entityType: DomainObjects.Comment,
      reportedId: id,
      profileId: userId,
      username: authorName,
    });

  // The list is inverted, so its first item is at the bottom and `getItems` must return the newest
  // first: creation times 1, 3, 2 become 3, 2, 1, with the queued comments before them. Of the
  // queue only the ids in `own` are taken. Filtering makes a new array, so `sort` doesn't reorder
  // the result of `generateList`. Comments marked as deleted are hidden in both parts, which is
  // how an optimistic deletion disappears at once.
  return (
    <ListContainer
      namespace={namespace}
      inverted
      keyboardShouldPersistTaps="always"
      onEndReachedThreshold={1}
      initialNumToRender={21}
      windowSize={21}
      disableCache
      optimisticKeys={queued.map(({ id }) => id)}
      getItems={(keys, own): readonly ShownComment[] => [
        ...queued.filter(({ id }) => own.includes(id) && !comments?.[id]?.isDeleted).reverse(),
        ...generateList(keys, comments)
          .filter(({ isDeleted }) => !isDeleted)
          .sort((one, other) => other.createdAt - one.createdAt),
      ]}
      keyExtractor={({ id, clientId }) => clientId || id}
      onLoadMore={loadPage}
      fetchLatest={(before) => loadPage({ before })}
      onRemoveKeys={(name, keys) => void dispatch(domainActionCreators.removeComments(name, keys))}
      anchor={anchor}
      onAnchorNotExists={() => toast.show(I18n.t('client.commentsScreen.anchorCommentNotFound'))}
      viewNewerTitle={(count) => I18n.t('client.commentsScreen.viewNewerTitle').replace('%n', `${count}`)}
      renderItem={({ item }) => (
        // A comment that can't be rendered is left out.
        <LocalErrorBoundary>
          <CommentItem
            item={item}
            highlight={item.id === anchor}
            readOnly={readOnly}
            onDelete={(comment) => void remove(comment)}
            onReport={report}
          />
        </LocalErrorBoundary>
      )}
    />
  );
}
