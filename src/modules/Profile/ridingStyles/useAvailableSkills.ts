import { useReducer } from 'react';
import { logger } from '@/core/logger';
import type { Skill } from '@/model/records';
import { useDebouncedRequest } from '@/shared/hooks/useDebouncedRequest';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { joinFilters, valueFilter } from '@/shared/search/filters';
import { useAlgoliaClient } from '@/shared/search/useAlgoliaClient';

interface AvailableSkills {
  /** Skills of the catalogue, followed by skills that the rider has created. */
  readonly skills: readonly Skill[];
  /** The error of a failed search. */
  readonly error?: unknown;
}

const MAX_HITS = 50;

/** Returns the skills that the rider can choose from, once they are loaded, and a function that reloads them. */
export function useAvailableSkills(): readonly [AvailableSkills | undefined, () => void] {
  const profileId = useMyProfileId();
  const index = useAlgoliaClient('skills');
  const [attempt, reload] = useReducer((count: number) => count + 1, 0);

  async function search(filters: string): Promise<readonly Skill[]> {
    const params = { filters, hitsPerPage: MAX_HITS };
    return (await index.search<Skill>('', params)).hits ?? [];
  }
  async function fetchSkills(): Promise<AvailableSkills> {
    const lists = await Promise.allSettled([
      search('userGenerated=0'),
      search(joinFilters(['userGenerated=1', valueFilter('createdBy', profileId)])),
    ]);
    const failure = lists.find((list) => list.status === 'rejected');
    if (failure) logger.warn(failure.reason);
    const skills = lists.flatMap((list) => (list.status === 'fulfilled' ? list.value : []));
    return { skills, error: failure?.reason };
  }
  const { result } = useDebouncedRequest<AvailableSkills | undefined>(
    { key: `${profileId} ${attempt}`, request: fetchSkills, onError: () => undefined },
    undefined,
  );
  return [result, reload];
}
