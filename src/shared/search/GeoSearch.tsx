/*
 * Opens a search in one index and gives it a position, a page size and filters; the children share
 * that search.
 */
import type { ReactNode } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import type { SearchParams } from '@/platform/searchClient';
import { SearchScope, SearchSettings } from './SearchScope';

/**
 * Applies when the configured number is missing or 0.
 */
const HITS_PER_PAGE = 30;

interface LatLng {
  lat: number;
  lng: number;
}

interface GeoSearchProps {
  indexName: string;
  /** By default the position of the device's IP address. */
  _geoloc?: LatLng;
  filters?: string;
  children?: ReactNode;
}

/** A search that ranks nearby hits first. */
export function GeoSearch({ indexName, _geoloc, filters, children }: GeoSearchProps) {
  const { CLUBS_SEARCH_HITS_PER_PAGE_GEO } = useConfig();
  return (
    <SearchScope indexName={indexName}>
      <SearchSettings
        {...latLngConfigProp(_geoloc ?? {})}
        hitsPerPage={CLUBS_SEARCH_HITS_PER_PAGE_GEO || HITS_PER_PAGE}
        filters={filters}
      />
      {children}
    </SearchScope>
  );
}

/**
 * Needs both coordinates, and 0 counts as one: `{ lat: 0, lng: 9 }` gives `0,9`, while `{ lat: 5
 * }` alone falls back to the IP address.
 */
export const latLngConfigProp = ({ lat, lng }: Partial<LatLng>): SearchParams =>
  lat == null || lng == null ? { aroundLatLngViaIP: true } : { aroundLatLng: `${lat},${lng}` };
