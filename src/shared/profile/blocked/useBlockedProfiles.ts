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
import { useOutbox } from '@/shared/hooks/useOutbox';
import { useResultAlert } from '@/shared/modals/useResultAlert';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import type { ToastOptions } from '@/shared/toasts/toasts';
import { useToast } from '@/shared/toasts/useToast';
import { cancellableRequestWithRetry } from '@/shared/utilities/cancellableRequest';
import { withoutNulls } from '@/store/replaceNulls';
import { blocksReload } from './blocksReload';

export interface BlockedProfiles {
  /** True until the server's list has loaded. */
  readonly isLoading?: boolean;
  /** The error of the last request, until it is retried. */
  readonly failure?: { readonly error: unknown; readonly reload: () => void };
  /** The riders whom I have blocked. */
  readonly youBlocked: readonly ProfileSummary[];
  /** The riders who have blocked me. */
  readonly blockedYou: readonly ProfileSummary[];
  readonly both: readonly ProfileSummary[];
  /**
   * Blocks a rider optimistically. If the server refuses, that is undone and the rider sees an error. The options are
   * those of the message that confirms the block.
   */
  readonly block: (
    rider: { readonly sink: string; readonly username: string },
    options?: ToastOptions,
  ) => Promise<void>;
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
  const [ownChanges, setOwnChanges] = useState<OwnChanges>({});
  // Commands from before a restart may still be in the outbox when the list is fetched. The list is fetched again after
  // each of them.
  const pendingCommandCount = [...useOutbox(ActionTypes.BLOCK), ...useOutbox(ActionTypes.UNBLOCK)].filter(
    ({ command }) => !Object.hasOwn(ownChanges, (command.action.data as { readonly sink: string }).sink),
  ).length;

  const [reloads, setReloads] = useState(0);
  useEffect(() => blocksReload.subscribe(() => setReloads((count) => count + 1)), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches again when a command has left the outbox
  useEffect(() => {
    if (!isEnabled || !source) return;
    return cancellableRequestWithRetry(
      fetchBlocks,
      ({ data }) => {
        setBlocks(withoutNulls(data));
        setFailure(undefined);
      },
      (error, retryNow) => {
        const reload = () => {
          setFailure(undefined);
          retryNow();
        };
        setFailure({ error, reload });
      },
    );
  }, [isEnabled, source, pendingCommandCount, reloads]);

  const otherRiders = (riders: readonly (ProfileSummary | null)[]) =>
    riders.flatMap((rider) => (rider && rider._id !== source ? rider : []));
  const youBlocked = [
    ...otherRiders((blocks ?? []).map(({ sink }) => sink)).filter(
      ({ _id }) => !Object.hasOwn(ownChanges, _id),
    ),
    ...otherRiders(Object.values(ownChanges).map(({ rider }) => rider)),
  ];
  const blockedYou = otherRiders((blocks ?? []).map((block) => block.source));
  const both = [...blockedYou, ...youBlocked];

  const notifyChange = useEffectEvent(() => onChange(both));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the length changes with each added or removed block
  useEffect(() => {
    if (isEnabled) notifyChange();
  }, [isEnabled, both.length]);

  const toast = useToast();
  const notificationBar = useNotificationBar();
  const beginResult = useResultAlert();
  /** Shows the rider's choice. Returns a function that takes it back, unless there is a newer one by then. */
  const setBlocked = (id: string, rider: ProfileSummary | null) => {
    const previous = { rider: youBlocked.find(({ _id }) => _id === id) ?? null };
    const chosen = { rider };
    setOwnChanges((earlier) => withLast(earlier, id, chosen));
    return () => setOwnChanges((now) => (now[id] === chosen ? withLast(now, id, previous) : now));
  };

  const block: BlockedProfiles['block'] = async ({ sink, username }, options) => {
    const showResult = beginResult();
    const undo = setBlocked(sink, { _id: sink, username });
    try {
      await createAction(ActionTypes.BLOCK, { source, sink });
      toast.show(I18n.t('client.profileV2.blockAlert.successNotification', { username }), options);
      Analytics.logEvent(Prefixes.BLOCK).block().sendWithParameters({ source, sink });
    } catch (error) {
      undo();
      if (error instanceof SessionEnded) return;
      logger.error(error);
      showResult({ title: 'Error', message: "Couldn't block this user, please try again" }, 'error');
    }
  };

  const unblock: BlockedProfiles['unblock'] = async (sink) => {
    const undo = setBlocked(sink, null);
    try {
      await createAction(ActionTypes.UNBLOCK, { source, sink });
    } catch (error) {
      undo();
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
type OwnChanges = Readonly<Record<string, { readonly rider: ProfileSummary | null }>>;

/**
 * Puts a change at the end of the list. Outside the hook, because this syntax inside it would keep the React Compiler
 * from memoising the hook's results.
 */
function withLast(ownChanges: OwnChanges, id: string, change: OwnChanges[string]): OwnChanges {
  const { [id]: _, ...earlier } = ownChanges;
  return { ...earlier, [id]: change };
}
