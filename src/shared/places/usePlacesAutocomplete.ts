import { useState } from 'react';
import { fetchPlacePredictions } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { PlacePrediction } from '@/model/records';
import { useDebouncedRequest } from '@/shared/hooks/useDebouncedRequest';

interface PlaceQuery {
  readonly value: string;
  /** Google's place types, such as "(cities)"; by default any place. */
  readonly type?: string;
}

interface SearchResult {
  readonly key: string;
  /** The search text. */
  readonly input: string;
  readonly data: readonly PlacePrediction[];
  readonly error?: unknown;
}

export interface PlaceSearch extends Pick<SearchResult, 'data' | 'error'> {
  readonly loading: boolean;
  /** The search succeeded without results. */
  readonly isNothingFound: boolean;
  readonly retry: () => void;
}

const MIN_LENGTH = 2;
const DEBOUNCE_MS = 500;

const noPredictions: readonly PlacePrediction[] = [];

/** Suggests places while the rider types. */
export function usePlacesAutocomplete({ value, type = '' }: PlaceQuery): PlaceSearch {
  const input = value.trim();
  const isSearch = input.length >= MIN_LENGTH;
  const [attempt, setAttempt] = useState(1);
  const key = JSON.stringify([input, type, attempt]);
  const { result: last } = useDebouncedRequest<SearchResult | undefined>(
    {
      key,
      delay: DEBOUNCE_MS,
      request: async () =>
        isSearch ? { key, input, data: await fetchPlacePredictions(input, type) } : undefined,
      onError(error) {
        logger.error(error);
        return { key, input, data: noPredictions, error };
      },
    },
    undefined,
  );

  const isCurrent = last?.key === key;
  // While the rider continues the same name, the previous results stay visible.
  const isSameName = last && (input.startsWith(last.input) || last.input.startsWith(input));
  const data = isSearch && last && isSameName ? last.data : noPredictions;
  return {
    data,
    loading: isSearch && !isCurrent,
    error: isSearch && isCurrent ? last.error : undefined,
    isNothingFound: isSearch && isCurrent && !last.error && data.length === 0,
    retry: () => setAttempt(attempt + 1),
  };
}
