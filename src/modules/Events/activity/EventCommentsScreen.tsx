/*
 * Connects the shared comment components to an event: its id serves as the thread, its owner goes
 * to the hook that saves comments, and `handlePaginatedResponse` turns each fetched page into what
 * the list takes.
 */
import { fetchEventComments } from '@/api/events';
import { ChannelDomains } from '@/model/notifications';
import type { Event } from '@/model/records';
import { useSuppressor } from '@/modules/Notifications/useSuppressor';
import { Comments } from '@/modules/Posts/comments/Comments';
import { CommentsScreen } from '@/modules/Posts/comments/CommentsScreen';
import { useSaveComment } from '@/modules/Posts/comments/useSaveComment';
import { handlePaginatedResponse } from '@/store/domain/lists';

/** The comments on an event. */
export function EventCommentsScreen({ event }: { event: Event }) {
  const { id, ownerId } = event;
  const save = useSaveComment({ ownerId });
  // The id is part of the key, so it stands for this event's comments alone.
  useSuppressor([`${ChannelDomains.comments}-${id}`]);
  return (
    <CommentsScreen threadId={id} threadType="event" saveComment={save}>
      <Comments
        threadId={id}
        fetchComments={async (params) =>
          handlePaginatedResponse(await fetchEventComments(id, { ...params })) ?? null
        }
      />
    </CommentsScreen>
  );
}
