/*
 * Takes the messages that the server leaves in the rider's channel of the document database, acts
 * on them and deletes them. After the start-up, one query fetches what was kept for the next
 * start, while a subscription brings what is meant for a running application. Both hand their
 * documents to the same function, which looks up a handler by the message's type, for example to
 * load a post into the store again. The rider's id is read once, on mount, so the component has to
 * be mounted anew for another rider.
 */
import { useEffect, useEffectEvent } from 'react';
import { fetchPost } from '@/api/posts';
import { startupCache } from '@/api/startupCache';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { ChannelMessageTypes } from '@/model/notifications';
import type { ChannelMessage } from '@/model/records';
import { useIngestMessage } from '@/modules/Contacts/useIngestMessage';
import { crashReports } from '@/platform/crashReports';
import {
  type DatabaseDocument,
  deleteDocument,
  fetchDocuments,
  subscribeToDocuments,
} from '@/platform/documentDatabase';
import { useUpdatePost } from '@/store/domain/posts';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/** "online" messages only matter to an application that is running: older ones are ignored at the start. */
const FRESH_MS = 120_000;

/**
 * Handles messages from the server to the application itself, which the rider doesn't see: a video was converted, a
 * post was taken down. Each message is deleted after it was handled.
 */
export function ChannelListener(): null {
  const handle = useMessageHandler();
  // As an effect event, it uses the handlers of the latest render, while the effect below
  // subscribes only once.
  const handleDocument = useEffectEvent((collection: string, { id, data }: DatabaseDocument) => {
    try {
      handle(data as unknown as ChannelMessage);
    } catch (error) {
      // An error is logged and goes no further, so the message is still deleted and the rest of
      // the batch is handled.
      logger.error(error);
    }
    // Doesn't wait for requests that the handler has started: a post may still be loading when its
    // message is deleted.
    deleteDocument(collection, id).catch(reportError);
  });

  useEffect(() => {
    const riderId = getCurrentUserId();
    if (!riderId) return;
    const collection = `channels/${riderId}/messages`;
    // Taken on mount, not when the subscription starts, so the wait for the start-up costs no
    // messages. Mounted at 12:00:00, it accepts those created after 11:58:00, even if it
    // subscribes some seconds later.
    const createdAt = Date.now() - FRESH_MS;
    // The callback below can't be withdrawn once registered. After an unmount during the start-up,
    // this flag keeps it from reading, and `unsubscribe` still does nothing.
    let isCancelled = false;
    let unsubscribe = () => {};

    startupCache.registerForAfterStartup(() => {
      if (isCancelled) return;
      // Has no limit of age, unlike the subscription: these messages were written for an
      // application that wasn't running.
      fetchDocuments({ collection, equal: { pullMode: 'offline', isSeen: false } })
        .then((documents) => {
          // After a sign-out, the messages stay for the next start.
          if (!isCancelled) for (const document of documents) handleDocument(collection, document);
        })
        .catch(reportError);
      unsubscribe = subscribeToDocuments(
        { collection, equal: { pullMode: 'online', isSeen: false }, laterThan: { createdAt } },
        ({ changes }) => {
          // Deleting a handled message is reported here as a change as well. Without the check for
          // "added", it would be handled a second time.
          for (const { type, document } of changes)
            if (type === 'added') handleDocument(collection, document);
        },
        reportError,
      );
    });
    return () => {
      isCancelled = true;
      unsubscribe();
    };
  }, []);

  return null;
}

function reportError(error: unknown): void {
  crashReports.addBreadcrumb({ message: 'channelListener error' });
  logger.error(error);
}

function useMessageHandler(): (message: ChannelMessage) => void {
  const dispatch = useAppDispatch();
  const updatePost = useUpdatePost();
  const { onIngestCompleted, onIngestFailed } = useIngestMessage();

  // Loads the post and its copies: `postId` "p" with `sharedIds` "q" and "r" makes three requests.
  // A message without a `postId` just skips it. Deleted posts are loaded too, since the answer
  // carries the mark that they are deleted.
  const reloadPosts = ({ payload: { postId, sharedIds = [] } }: ChannelMessage) => {
    for (const id of [postId, ...sharedIds]) {
      // Each request stands alone: if one fails, it is logged and the others still update the
      // store.
      if (id) fetchPost(id).then(({ data }) => updatePost(data.data), logger.error);
    }
  };
  const reloadProfile = () => {
    dispatch(actionCreators.requestMyProfile());
  };

  // The `Record` demands an entry for each type, so a new one doesn't compile until somebody
  // decides about it. `undefined` means that nothing is done here, though the message is deleted.
  const handlers: Record<ChannelMessageTypes, ((message: ChannelMessage) => void) | undefined> = {
    [ChannelMessageTypes.POST_REVIEW]: reloadPosts,
    [ChannelMessageTypes.POST_RESTORE]: reloadPosts,
    [ChannelMessageTypes.POST_MEDIA_SUCCESS]: reloadPosts,
    [ChannelMessageTypes.POST_MEDIA_FAILURE]: reloadPosts,
    [ChannelMessageTypes.POST_DELETE]: reloadPosts,
    [ChannelMessageTypes.PROFILE_MEDIA_SUCCESS]: reloadProfile,
    [ChannelMessageTypes.PROFILE_MEDIA_FAILURE]: reloadProfile,
    [ChannelMessageTypes.AFFINITY_MUTUAL_NEW]: ({ weight, source, sink }) => {
      Analytics.logEvent(Prefixes.AFFINITY).new_mutual().sendWithParameters({ weight, source, sink });
    },
    [ChannelMessageTypes.CONTACT_INGESTION_SUCCESS]: onIngestCompleted,
    [ChannelMessageTypes.CONTACT_INGESTION_FAILURE]: onIngestFailed,
    [ChannelMessageTypes.POST_RESOLVED]: undefined,
    // The screens that show the picture listen for these.
    [ChannelMessageTypes.GARAGE_MEDIA_SUCCESS]: undefined,
    [ChannelMessageTypes.GARAGE_MEDIA_FAILURE]: undefined,
    [ChannelMessageTypes.EVENT_MEDIA_SUCCESS]: undefined,
    [ChannelMessageTypes.EVENT_MEDIA_FAILURE]: undefined,
  };
  // Data from the database is cast without a check, so a type may be missing from the table. `?.`
  // ignores such a message, which is then deleted like the others.
  return (message) => handlers[message.type]?.(message);
}
