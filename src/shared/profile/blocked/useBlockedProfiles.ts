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
import { takeAnswerWithRetry } from '@/shared/utilities/takeAnswer';
import { withoutGaps } from '@/store/fillGaps';
import { useAppStore } from '@/store/hooks';
import { keepConfirmed } from '@/store/optimisticUpdate';
import { follow } from '../useFollow';

export interface BlockedProfiles {
  /** Until the server has said who they are. */
  readonly isLoading?: boolean;
  /** Why they could not be had, until they are asked for again. */
  readonly failure?: { readonly error: unknown; readonly reload: () => void };
  /** Whom I have blocked. */
  readonly youBlocked: readonly ProfileSummary[];
  /** Who has blocked me. */
  readonly blockedYou: readonly ProfileSummary[];
  readonly both: readonly ProfileSummary[];
  /** Blocks a rider at once. Only a refusal ends that, and is told. */
  readonly block: (rider: { readonly sink: string; readonly username: string }) => Promise<void>;
  /** Takes that back, for the rider of this id. */
  readonly unblock: (sink: string) => Promise<void>;
}

/**
 * Who has blocked whom, once the rider `source` is known. `onChange` hears of both lists at the start and whenever
 * somebody comes or goes.
 */
export function useBlockedProfiles(
  source: string,
  onChange: (both: BlockedProfiles['both']) => void,
): BlockedProfiles {
  const { BLOCKING_ENABLED: isEnabled } = useConfig();
  const [blocks, setBlocks] = useState<readonly Block[]>();
  const [failure, setFailure] = useState<BlockedProfiles['failure']>();
  const [decided, setDecided] = useState<Decisions>({});
  // The server may get what an earlier run has left only after the first answer: that is why it is asked again.
  const left = [...useOutbox(ActionTypes.BLOCK), ...useOutbox(ActionTypes.UNBLOCK)].filter(
    ({ command }) => !Object.hasOwn(decided, (command.action.data as { readonly sink: string }).sink),
  ).length;

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks again when one of those that are left has been taken
  useEffect(() => {
    if (!isEnabled || !source) return;
    return takeAnswerWithRetry(
      fetchBlocks,
      ({ data }) => {
        setBlocks(withoutGaps(data));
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: the count is what tells that somebody came or went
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
    // It waits for a connection by itself. The thanks for a report may stand in the middle.
    toast.show(I18n.t('client.profileV2.blockAlert.successNotification', { username }), {
      position: 'bottom',
    });
    try {
      await createAction(ActionTypes.BLOCK, { source, sink });
      // The server has ended that too.
      keepConfirmed(store, follow(sink, source), false);
      Analytics.logEvent(Prefixes.BLOCK).block().sendWithParameters({ source, sink });
    } catch (error) {
      decide(sink, before);
      if (error instanceof SessionEnded) return;
      logger.error(error);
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
      if (error instanceof SessionEnded) return;
      logger.error(error);
      notificationBar.error(error);
    }
  };

  const isLoading = isEnabled && !blocks && !failure;
  return { isLoading, failure, youBlocked, blockedYou, both, block, unblock };
}

/** Whom I have blocked since, and whom no longer: no answer that was asked for earlier undoes it. By the rider's id. */
type Decisions = Readonly<Record<string, ProfileSummary | null>>;

/** The latest one comes last. It stands outside the hook, whose results would not be kept from one draw to the next with it. */
function withLatest(decided: Decisions, id: string, rider: ProfileSummary | null): Decisions {
  const { [id]: _, ...earlier } = decided;
  return { ...earlier, [id]: rider };
}
