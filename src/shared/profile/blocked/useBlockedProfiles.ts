import { useEffect, useEffectEvent, useState } from 'react';
import { createAction } from '@/api/actions';
import { fetchBlocks } from '@/api/profiles';
import { sendInOrder } from '@/api/sendInOrder';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Block, ProfileSummary } from '@/model/records';
import { showAlert } from '@/platform/alerts';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useToast } from '@/shared/toasts/useToast';
import { insistOnAnswer } from '@/shared/utilities/takeAnswer';
import { withoutRepeats } from '@/shared/utilities/withoutRepeats';
import { withoutGaps } from '@/store/fillGaps';

export interface BlockedProfiles {
  /** Whom I have blocked. */
  readonly youBlocked: readonly ProfileSummary[];
  /** Who has blocked me. */
  readonly blockedYou: readonly ProfileSummary[];
  readonly both: readonly ProfileSummary[];
  /** Blocks a rider at once, and tells how that went. */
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
  const [blocks, setBlocks] = useState<readonly Block[]>([]);

  useEffect(() => {
    if (isEnabled && source) return insistOnAnswer(fetchBlocks, ({ data }) => setBlocks(withoutGaps(data)));
  }, [isEnabled, source]);

  const others = (riders: readonly ProfileSummary[]) =>
    withoutRepeats(
      riders.filter((rider) => rider && rider._id !== source),
      ({ _id }) => _id,
    );
  const youBlocked = others(blocks.map(({ sink }) => sink));
  const blockedYou = others(blocks.map((block) => block.source));
  const both = [...blockedYou, ...youBlocked];

  const tell = useEffectEvent(() => onChange(both));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the count is what tells that somebody came or went
  useEffect(() => {
    if (isEnabled) tell();
  }, [isEnabled, both.length]);

  const toast = useToast();
  const notificationBar = useNotificationBar();
  const block: BlockedProfiles['block'] = async ({ sink, username }) => {
    const added: Block = { source: { _id: source, username: '' }, sink: { _id: sink, username } };
    setBlocks((known) => [...known, added]);
    try {
      await sendInOrder(`block:${sink}`, () => createAction(ActionTypes.BLOCK, { source, sink }));
      // The thanks for a report may stand in the middle.
      toast.show(I18n.t('client.profileV2.blockAlert.successNotification', { username }), {
        position: 'bottom',
      });
      Analytics.logEvent(Prefixes.BLOCK).block().sendWithParameters({ source, sink });
    } catch (error) {
      setBlocks((known) => known.filter((one) => one !== added));
      if (error instanceof SessionEnded) return;
      logger.error(error);
      showAlert({ title: 'Error', message: "Couldn't block this user, please try again" });
    }
  };

  const unblock: BlockedProfiles['unblock'] = async (sink) => {
    const isMeant = (block: Block) => block.source._id === source && block.sink._id === sink;
    const removed = blocks.filter(isMeant);
    setBlocks((known) => known.filter((block) => !isMeant(block)));
    try {
      await sendInOrder(`block:${sink}`, () => createAction(ActionTypes.UNBLOCK, { source, sink }));
    } catch (error) {
      setBlocks((known) => [...known, ...removed]);
      if (error instanceof SessionEnded) return;
      logger.error(error);
      notificationBar.error(error);
    }
  };

  return { youBlocked, blockedYou, both, block, unblock };
}
