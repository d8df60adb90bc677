import { logger } from '@/core/logger';
import type { Skill } from '@/model/records';
import { useAnswer } from '@/shared/hooks/useAnswer';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { allOf, hasValue } from '@/shared/search/filters';
import { useAlgoliaClient } from '@/shared/search/useAlgoliaClient';

interface SkillOffer {
  /** Those of the catalogue, then those that the rider has made up. */
  readonly skills: readonly Skill[];
  /** Whether there are no others. Where a search has failed, nobody knows. */
  readonly isComplete: boolean;
}

const MAX_HITS = 50;

/** Gives the skills that the rider can choose from, once they are there. */
export function useSkillOffer(): SkillOffer | undefined {
  const { _id } = useMyProfile();
  const index = useAlgoliaClient('skills');

  async function search(filters: string): Promise<readonly Skill[] | undefined> {
    try {
      const params = { filters, hitsPerPage: MAX_HITS, attributesToHighlight: null };
      return (await index.search<Skill>('', params)).hits ?? [];
    } catch (error) {
      logger.warn(error);
      return undefined;
    }
  }
  async function ask(): Promise<SkillOffer> {
    const lists = await Promise.all([
      search('userGenerated=0'),
      search(allOf(['userGenerated=1', hasValue('createdBy', _id)])),
    ]);
    return {
      skills: lists.flatMap((list) => list ?? []),
      isComplete: lists.every((list) => list && list.length < MAX_HITS),
    };
  }
  return useAnswer<SkillOffer | undefined>({ key: _id, ask, onFailure: () => undefined }, undefined).answer;
}
