/*
 * Runs a query against the records of one index and shapes the answer. `search` and `searchFacet`
 * both start with `find`, which filters, rates and sorts the records. `search` then cuts out a
 * page, reduces the fields and adds highlights and facet counts, while `searchFacet` counts the
 * values of one attribute among the matches. The parameters have unknown types, so they pass
 * through helpers that convert them, fall back to a default or refuse the request. Nothing is kept
 * between calls.
 */
import { asList, asNumber, asRecord, asText } from '../core/data';
import type { Data } from '../core/feature';
import { Refusal } from '../core/http';
import { distanceKm, type Point } from '../world/geometry';
import { demonstrationTown } from '../world/towns';
import { type Filter, parseFilter, readFacetFilters } from './filter';
import { type SearchRecord, valuesAt } from './record';
import { Query } from './text';

export interface Index {
  /** The best ones first. */
  readonly records: readonly SearchRecord[];
  /** The searched attributes, the most important first. */
  readonly searchable: readonly string[];
}

const HITS_PER_PAGE = 20;
const MAX_HITS_PER_PAGE = 1_000;
const FACET_HITS = 10;

/** The result of a search in the service's format. `params` are untrusted input. */
export function search(index: Index, params: Data): Data {
  const query = new Query(asText(params.query));
  // Holds the matches of all pages, which the hit count and the facets below need.
  const found = find(index, query, params);
  const page = asCount(params.page, 0);
  const hitsPerPage = Math.min(asCount(params.hitsPerPage, HITS_PER_PAGE), MAX_HITS_PER_PAGE);
  const retrieve = readRetrieved(params.attributesToRetrieve);
  const highlighted = readHighlighted(params.attributesToHighlight, index);
  // Pages start at 0. With 45 matches and 20 per page there are 3 pages, and page 2 takes
  // positions 40 to 59, of which 5 exist. A page size of 0 is allowed and needs its own case, to
  // avoid a division by zero.
  return {
    hits: found.slice(page * hitsPerPage, (page + 1) * hitsPerPage).map((record) => ({
      ...retrieve(record),
      ...(highlighted.length > 0 && { _highlightResult: highlight(record, highlighted, query) }),
    })),
    nbHits: found.length,
    page,
    nbPages: hitsPerPage === 0 ? 0 : Math.ceil(found.length / hitsPerPage),
    hitsPerPage,
    ...(params.facets !== undefined && {
      facets: Object.fromEntries(
        asList(params.facets).map((facet) => [facet, Object.fromEntries(countValues(found, asText(facet)))]),
      ),
    }),
    query: asText(params.query),
    exhaustiveNbHits: true,
    processingTimeMS: 1,
  };
}

/** The values of an attribute that start with the typed text, the most frequent first. */
export function searchFacet(index: Index, attribute: string, params: Data): Data {
  const facetQuery = new Query(asText(params.facetQuery));
  // The values come from records that match the ordinary query and the filters, so the counts fit
  // the current results. `facetQuery` then narrows the values, not the records.
  const found = find(index, new Query(asText(params.query)), params);
  return {
    facetHits: countValues(found, attribute)
      .filter(([value]) => facetQuery.rate([value]) !== null)
      .slice(0, asCount(params.maxFacetHits, FACET_HITS))
      .map(([value, times]) => ({ value, highlighted: facetQuery.highlight(value).value, count: times })),
    exhaustiveFacetsCount: true,
    processingTimeMS: 1,
  };
}

/** All matching records, sorted by number of typos, then by distance, then by how well they match. */
function find({ records, searchable }: Index, query: Query, params: Data): SearchRecord[] {
  const filters: Filter[] = [];
  // A blank filter has to be skipped, because `parseFilter` expects at least one condition and
  // would refuse it.
  if (asText(params.filters).trim()) filters.push(parseFilter(asText(params.filters)));
  if (asList(params.facetFilters).length > 0) filters.push(readFacetFilters(params.facetFilters));
  const center = readCenter(params);
  // The radius arrives in meters, distances are in kilometers: 20,000 becomes 20. Without a radius
  // the limit is infinite, which even records without a position meet.
  const radiusKm = (asNumber(params.aroundRadius) ?? Number.POSITIVE_INFINITY) / 1_000;
  // The sort is stable, so records that tie in typos, distance and rank keep the order of the
  // index, best first.
  return records
    .filter((record) => filters.every((matches) => matches(record)))
    .flatMap((record) => {
      // Makes one text per searched attribute, in order of importance, with the entries of a list
      // joined by spaces. The rating is null if the query does not match, and the record is then
      // dropped.
      const rating = query.rate(searchable.map((attribute) => valuesAt(record, attribute).join(' ')));
      // Without a center the distances are equal, so the order depends on typos and rank alone.
      const distance = center ? distanceFrom(center, record) : 0;
      return rating && distance <= radiusKm ? { record, distance, ...rating } : [];
    })
    .sort((a, b) => a.typos - b.typos || a.distance - b.distance || a.rank - b.rank)
    .map(({ record }) => record);
}

/** The center of the search. A search around the IP address uses the demonstration's main town. */
function readCenter({ aroundLatLng, aroundLatLngViaIP }: Data): Point | null {
  // Explicit coordinates win over the IP address.
  if (aroundLatLng === undefined) return aroundLatLngViaIP === true ? demonstrationTown : null;
  // A missing part becomes NaN, as does one that is not a number. The sum below is then NaN too,
  // so one check covers both: "43.6" is refused, "43.6,14" is not.
  const [latitude = Number.NaN, longitude = Number.NaN] = asText(aroundLatLng).split(',').map(Number);
  if (Number.isNaN(latitude + longitude))
    throw new Refusal(400, 'aroundLatLng: Expected "latitude,longitude"');
  return { latitude, longitude };
}

/**
 * Two records without a position differ by infinity minus infinity, which is NaN. As NaN is falsy,
 * the sort in `find` moves on to their rank.
 */
function distanceFrom(center: Point, { _geoloc }: SearchRecord): number {
  const { lat, lng } = asRecord(_geoloc);
  const [latitude, longitude] = [asNumber(lat), asNumber(lng)];
  // Records without a position come last, with or without a radius.
  if (latitude === undefined || longitude === undefined) return Number.POSITIVE_INFINITY;
  return distanceKm(center, { latitude, longitude });
}

/**
 * A record counts once for each entry of a list. Values are compared as strings, and equally
 * frequent ones stay in the order in which they were first met.
 */
function countValues(records: readonly SearchRecord[], attribute: string): [value: string, times: number][] {
  const counts = new Map<string, number>();
  for (const value of records.flatMap((record) => valuesAt(record, attribute)).map(String))
    counts.set(value, (counts.get(value) ?? 0) + 1);
  return [...counts].sort(([, a], [, b]) => b - a);
}

function readRetrieved(attributes: unknown): (record: SearchRecord) => SearchRecord {
  // Only the first part of a path counts, so `location.humanized` returns the whole `location`.
  const names = new Set(asList(attributes).map((attribute) => asText(attribute).split('.')[0]));
  // Without a list of attributes, or with `*` in it, the record is returned whole.
  if (!Array.isArray(attributes) || names.has('*')) return (record) => record;
  return ({ objectID, ...others }) => ({
    ...Object.fromEntries(Object.entries(others).filter(([name]) => names.has(name))),
    objectID,
  });
}

/** The attributes to highlight: all searched ones by default. */
function readHighlighted(attributes: unknown, { searchable }: Index): readonly string[] {
  if (attributes === undefined) return searchable;
  const names = asList(attributes).map(asText);
  return names.includes('*') ? searchable : names;
}

/** Nested attributes such as "location.humanized" stay nested in the result. */
function highlight(record: SearchRecord, attributes: readonly string[], query: Query): Data {
  const result: Record<string, unknown> = {};
  for (const attribute of attributes) {
    // Of a list, only the first value is highlighted. Absent values and those that are not strings
    // get no entry.
    const [text] = valuesAt(record, attribute);
    if (typeof text !== 'string') continue;
    const [name = '', inner] = attribute.split('.');
    const marked = query.highlight(text);
    // The spread keeps what an earlier attribute with the same first part has stored, so
    // `location.a` and `location.b` end up side by side.
    result[name] = inner ? { ...asRecord(result[name]), [inner]: marked } : marked;
  }
  return result;
}

/**
 * Accepts whole numbers from 0. A page size of -5 or "10" gives the fallback, not an error.
 */
const asCount = (value: unknown, fallback: number): number =>
  Number.isInteger(value) && (value as number) >= 0 ? (value as number) : fallback;
