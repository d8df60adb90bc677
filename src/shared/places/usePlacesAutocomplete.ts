import { useState } from 'react';
import { fetchPlacePredictions } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { PlacePrediction } from '@/model/records';
import { useDebouncedRequest } from '@/shared/hooks/useDebouncedRequest';

interface Search {
  readonly value: string;
  /** Google's place types, such as "(cities)"; by default any place. */
  readonly type?: string;
}

interface Answer {
  readonly key: string;
  /** The search text. */
  readonly input: string;
  readonly data: readonly PlacePrediction[];
  readonly error?: unknown;
}

export interface PlaceSearch extends Pick<Answer, 'data' | 'error'> {
  readonly loading: boolean;
  /** The search succeeded without results. */
  readonly isNothingFound: boolean;
  readonly retry: () => void;
}

const MIN_LENGTH = 2;
const PAUSE_IN_TYPING_MS = 500;

const none: readonly PlacePrediction[] = [];

/** Suggests places while the rider types. */
export function usePlacesAutocomplete({ value, type = '' }: Search): PlaceSearch {
  const input = value.trim();
  const isSearch = input.length >= MIN_LENGTH;
  const [attempt, setAttempt] = useState(1);
  const key = JSON.stringify([input, type, attempt]);
  const { answer: last } = useDebouncedRequest<Answer | undefined>(
    {
      key,
      delay: PAUSE_IN_TYPING_MS,
      request: async () =>
        isSearch ? { key, input, data: await fetchPlacePredictions(input, type) } : undefined,
      onFailure(error) {
        logger.error(error);
        return { key, input, data: none, error };
      },
    },
    undefined,
  );

  const isAnswered = last?.key === key;
  // While the rider continues the same name, the previous results stay visible.
  const goesOn = last && (input.startsWith(last.input) || last.input.startsWith(input));
  const data = isSearch && last && goesOn ? last.data : none;
  return {
    data,
    loading: isSearch && !isAnswered,
    error: isSearch && isAnswered ? last.error : undefined,
    isNothingFound: isSearch && isAnswered && !last.error && data.length === 0,
    retry: () => setAttempt(attempt + 1),
  };
}
