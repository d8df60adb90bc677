import { useEffect, useState } from 'react';
import { fetchPlacePredictions } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { PlacePrediction } from '@/model/records';

interface Search {
  readonly value: string;
  /** Google's place types, such as "(cities)"; any place without them. */
  readonly type?: string;
}

interface Answer {
  readonly data: readonly PlacePrediction[];
  readonly error?: unknown;
}

export interface PlaceSearch extends Answer {
  readonly loading: boolean;
  /** There was an answer, and no place in it. */
  readonly isNothingFound: boolean;
  readonly retry: () => void;
}

const MIN_LENGTH = 2;
const PAUSE_IN_TYPING_MS = 500;

const none: readonly PlacePrediction[] = [];

/** The places that a text may mean, while it is being typed. */
export function usePlacesAutocomplete({ value, type = '' }: Search): PlaceSearch {
  const input = value.trim();
  const isSearch = input.length >= MIN_LENGTH;
  const [last, setLast] = useState<Answer & Required<Search>>();
  const [attempt, setAttempt] = useState(1);

  // biome-ignore lint/correctness/useExhaustiveDependencies(attempt): a new attempt asks the same once more.
  useEffect(() => {
    if (!isSearch) return;
    let isLatest = true;
    const take = (answer: Answer) => {
      if (isLatest) setLast({ ...answer, value: input, type });
    };
    const timer = setTimeout(() => {
      fetchPlacePredictions(input, type).then(
        (data) => take({ data }),
        (error: unknown) => {
          logger.error(error);
          take({ data: none, error });
        },
      );
    }, PAUSE_IN_TYPING_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [input, type, isSearch, attempt]);

  const retry = () => {
    setLast(undefined);
    setAttempt(attempt + 1);
  };

  const isAnswered = last?.value === input && last.type === type;
  // While a name is being finished, what was found so far stays to be read and chosen.
  const goesOn = last && (input.startsWith(last.value) || last.value.startsWith(input));
  const data = isSearch && last && goesOn ? last.data : none;
  return {
    data,
    loading: isSearch && !isAnswered,
    error: isSearch && isAnswered ? last.error : undefined,
    isNothingFound: isSearch && isAnswered && !last.error && data.length === 0,
    retry,
  };
}
