import { useEffect, useEffectEvent, useState } from 'react';
import { fetchBlocks } from '@/api/profiles';
import { useConfig } from '@/core/config/ConfigProvider';
import type { Block, ProfileSummary } from '@/model/records';
import { insistOnAnswer } from '@/shared/utilities/takeAnswer';
import { withoutGaps } from '@/store/fillGaps';

export interface BlockedProfiles {
  /** Whom I have blocked. */
  readonly youBlocked: readonly ProfileSummary[];
  /** Who has blocked me. */
  readonly blockedYou: readonly ProfileSummary[];
  readonly both: readonly ProfileSummary[];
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
    riders.filter((rider) => rider && rider._id !== source);
  const youBlocked = others(blocks.map(({ sink }) => sink));
  const blockedYou = others(blocks.map((block) => block.source));
  const both = [...blockedYou, ...youBlocked];

  const tell = useEffectEvent(() => onChange(both));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the count is what tells that somebody came or went
  useEffect(() => {
    if (isEnabled) tell();
  }, [isEnabled, both.length]);

  return { youBlocked, blockedYou, both };
}
