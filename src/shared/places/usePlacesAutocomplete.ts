import { useEffect, useState } from 'react';
import { fetchPlacePredictions } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { PlacePrediction } from '@/model/records';

interface Search {
  readonly value: string;
  /** Google's place types, such as "(cities)"; any place without them. */
  readonly type?: string;
}

export interface PlacePredictions {
  readonly data: readonly PlacePrediction[];
  readonly loading: boolean;
  /** Whether the last search failed. The next letter tries again. */
  readonly failed: boolean;
}

interface Answer extends Pick<PlacePredictions, 'data' | 'failed'> {
  readonly input: string;
  readonly type: string;
}

const MIN_LENGTH = 2;
const PAUSE_IN_TYPING_MS = 500;

const nothing: PlacePredictions = { data: [], loading: false, failed: false };

/** The places that a text may mean, while it is being typed. */
export function usePlacesAutocomplete({ value, type = '' }: Search): PlacePredictions {
  const input = value.trim();
  const isSearch = input.length >= MIN_LENGTH;
  const [answer, setAnswer] = useState<Answer>();

  useEffect(() => {
    if (!isSearch) return;
    let isLatest = true;
    const take = (found: Pick<Answer, 'data' | 'failed'>) => {
      if (isLatest) setAnswer({ ...found, input, type });
    };
    const timer = setTimeout(() => {
      fetchPlacePredictions(input, type).then(
        (data) => take({ data, failed: false }),
        (error: unknown) => {
          logger.error(error);
          take({ data: [], failed: true });
        },
      );
    }, PAUSE_IN_TYPING_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [input, type, isSearch]);

  if (!isSearch) return nothing;
  if (answer?.input === input && answer.type === type) return { ...answer, loading: false };
  // While a name is being finished, what was found so far stays to be read and chosen.
  const goesOn = answer && (input.startsWith(answer.input) || answer.input.startsWith(input));
  return { data: goesOn ? answer.data : nothing.data, loading: true, failed: false };
}
