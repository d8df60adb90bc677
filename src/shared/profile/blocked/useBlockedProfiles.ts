import { useEffect, useEffectEvent, useState } from 'react';
import { createAction } from '@/api/actions';
import { fetchBlocks } from '@/api/profiles';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Block, ProfileSummary } from '@/model/records';
import { showAlert } from '@/platform/alerts';
import { useOutbox } from '@/shared/hooks/useOutbox';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useToast } from '@/shared/toasts/useToast';
import { cancellableRequestWithRetry } from '@/shared/utilities/cancellableRequest';
import { useAppStore } from '@/store/hooks';
import { showConfirmed } from '@/store/optimisticUpdate';
import { withoutNulls } from '@/store/replaceNulls';
import { followUpdate } from '../useFollow';

export interface BlockedProfiles {
  /** True until the server's list has loaded. */
  readonly isLoading?: boolean;
  /** The error of the last request, until it is retried. */
  readonly failure?: { readonly error: unknown; readonly reload: () => void };
  /** Whom I have blocked. */
  readonly youBlocked: readonly ProfileSummary[];
  /** Who has blocked me. */
  readonly blockedYou: readonly ProfileSummary[];
  readonly both: readonly ProfileSummary[];
  /** Blocks a rider optimistically. If the server refuses, that is undone and the rider sees an error. */
  readonly block: (rider: { readonly sink: string; readonly username: string }) => Promise<void>;
  /** Unblocks the rider with this id. */
  readonly unblock: (sink: string) => Promise<void>;
}

/**
 * The riders whom `source` has blocked, and those who have blocked `source`. `onChange` gets both lists at the start
 * and whenever a block is added or removed.
 */
export function useBlockedProfiles(
  source: string,
  onChange: (both: BlockedProfiles['both']) => void,
): BlockedProfiles {
  const { BLOCKING_ENABLED: isEnabled } = useConfig();
  const [blocks, setBlocks] = useState<readonly Block[]>();
  const [failure, setFailure] = useState<BlockedProfiles['failure']>();
  const [decided, setDecided] = useState<Decisions>({});
  // Commands from before a restart may still be in the outbox when the list is fetched. So it is fetched again after
  // each of them has been sent.
  const left = [...useOutbox(ActionTypes.BLOCK), ...useOutbox(ActionTypes.UNBLOCK)].filter(
    ({ command }) => !Object.hasOwn(decided, (command.action.data as { readonly sink: string }).sink),
  ).length;

  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches again when a command has left the outbox
  useEffect(() => {
    if (!isEnabled || !source) return;
    return cancellableRequestWithRetry(
      fetchBlocks,
      ({ data }) => {
        setBlocks(withoutNulls(data));
        setFailure(undefined);
      },
      (error, askNow) => {
        const reload = () => {
          setFailure(undefined);
          askNow();
        };
        setFailure({ error, reload });
      },
    );
  }, [isEnabled, source, left]);

  const others = (riders: readonly (ProfileSummary | null)[]) =>
    riders.flatMap((rider) => (rider && rider._id !== source ? rider : []));
  const youBlocked = [
    ...others((blocks ?? []).map(({ sink }) => sink)).filter(({ _id }) => !Object.hasOwn(decided, _id)),
    ...others(Object.values(decided)),
  ];
  const blockedYou = others((blocks ?? []).map((block) => block.source));
  const both = [...blockedYou, ...youBlocked];

  const tell = useEffectEvent(() => onChange(both));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the length changes with each added or removed block
  useEffect(() => {
    if (isEnabled) tell();
  }, [isEnabled, both.length]);

  const store = useAppStore();
  const toast = useToast();
  const notificationBar = useNotificationBar();
  const decide = (id: string, rider: ProfileSummary | null) =>
    setDecided((earlier) => withLatest(earlier, id, rider));
  const findBlocked = (id: string) => youBlocked.find(({ _id }) => _id === id) ?? null;

  const block: BlockedProfiles['block'] = async ({ sink, username }) => {
    const before = findBlocked(sink);
    decide(sink, { _id: sink, username });
    // Shown before the command is sent, because that waits for a connection. At the bottom, since the thanks for a
    // report may be in the middle.
    const success = toast.show(I18n.t('client.profileV2.blockAlert.successNotification', { username }), {
      position: 'bottom',
    });
    try {
      await createAction(ActionTypes.BLOCK, { source, sink });
      // The server has also removed the subscription.
      showConfirmed(store, followUpdate(sink, source), false);
      Analytics.logEvent(Prefixes.BLOCK).block().sendWithParameters({ source, sink });
    } catch (error) {
      decide(sink, before);
      if (error instanceof SessionEnded) return;
      logger.error(error);
      toast.hide(success);
      showAlert({ title: 'Error', message: "Couldn't block this user, please try again" });
    }
  };

  const unblock: BlockedProfiles['unblock'] = async (sink) => {
    const before = findBlocked(sink);
    decide(sink, null);
    try {
      await createAction(ActionTypes.UNBLOCK, { source, sink });
    } catch (error) {
      decide(sink, before);
      logger.error(error);
      notificationBar.error(error);
    }
  };

  const isLoading = isEnabled && !blocks && !failure;
  return { isLoading, failure, youBlocked, blockedYou, both, block, unblock };
}

/**
 * The rider's own blocks (a profile) and unblocks (null) since the start, by rider id. They override the server's list,
 * which may be older.
 */
type Decisions = Readonly<Record<string, ProfileSummary | null>>;

/**
 * Adds a decision as the last one. Outside the hook, because inside it would keep the React compiler from memoising the
 * hook's results.
 */
function withLatest(decided: Decisions, id: string, rider: ProfileSummary | null): Decisions {
  const { [id]: _, ...earlier } = decided;
  return { ...earlier, [id]: rider };
}
