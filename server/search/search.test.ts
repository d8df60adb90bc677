/*
 * Tests the search on two levels. The first tests call `search` and `searchFacet` directly with a
 * small fixed index, to pin down matching, order, paging and facets. The others start a test
 * server and query it with the official client, which also covers the routes, the index names, the
 * records built from live state and the format of errors.
 */
import { type Algoliasearch, algoliasearch } from 'algoliasearch';
import { ActionTypes } from '../../src/model/commands';
import { type Phone, startTestServices, type TestServices } from '../testServices';
import { search, searchFacet } from './search';

/**
 * The last record has no `_geoloc` on purpose, to show where records without a position end up.
 */
const index = {
  searchable: ['name', 'town'],
  records: [
    {
      objectID: 'müller',
      name: 'Jörg Müller',
      town: 'Belvento',
      styles: ['trail', 'cafe'],
      _geoloc: { lat: 43, lng: 14 },
    },
    {
      objectID: 'miller',
      name: 'Anna Miller',
      town: 'Porto',
      styles: ['cafe'],
      _geoloc: { lat: 43.5, lng: 14 },
    },
    { objectID: 'porto', name: 'Porto Riders', town: 'Sella', styles: [] },
  ],
};
/**
 * Keeps the order of the hits, so the tables below check the ranking as well as the matches.
 */
const ids = (params: object) => {
  const { hits } = search(index, params as never) as { hits: { objectID: string }[] };
  return hits.map(({ objectID }) => objectID).join(' ');
};

// The words of a query may match in different attributes of one record: `anna porto` takes a name
// and a town. `anna sella` finds nothing, because no single record has both.
test.each([
  ['', 'müller miller porto'],
  ['MULLER', 'müller miller'], // one letter off comes after none
  ['jorg mu', 'müller'],
  ['mu jorg', ''], // only the last word may be unfinished
  ['porto', 'porto miller'], // a name counts more than a town
  ['mlil', 'miller'],
  ['mil', 'miller'], // short words have to be right
  ['anna porto', 'miller'],
  ['anna sella', ''],
])('"%s" finds "%s"', (query, found) => {
  expect(ids({ query })).toBe(found);
});

// From latitude 43.6, miller is 0.1 degrees or about 11 km away and müller 0.6 degrees or about 67
// km, so a radius of 20,000 m leaves miller. In the row with a query, miller comes first although
// müller lies exactly at the center, since typos outweigh distance. Unusable paging values fall
// back to the defaults.
test.each([
  [{ aroundLatLng: '43.6,14' }, 'miller müller porto'],
  [{ aroundLatLngViaIP: true }, 'müller miller porto'],
  [{ aroundLatLng: '43.6,14', aroundRadius: 20_000 }, 'miller'],
  [{ aroundLatLng: '43,14', query: 'miller' }, 'miller müller'],
  [{ hitsPerPage: 2, page: 1 }, 'porto'],
  [{ hitsPerPage: -5, page: 'x' }, 'müller miller porto'],
])('%j finds "%s"', (params, found) => {
  expect(ids(params)).toBe(found);
});

test('counts facets, highlights matches, and returns the requested attributes', () => {
  const result = search(index, {
    query: 'mull',
    hitsPerPage: 1,
    facets: ['styles'],
    attributesToRetrieve: ['town'],
    attributesToHighlight: ['name'],
  });
  // The facets count both matches although the page holds one hit: both have `cafe`, and one has
  // `trail`. Two hits at one per page make two pages.
  expect(result).toMatchObject({ nbHits: 2, nbPages: 2, facets: { styles: { cafe: 2, trail: 1 } } });
  const name = { value: 'Jörg <em>Müll</em>er', matchLevel: 'full', matchedWords: ['mull'] };
  // `toEqual` also proves that `styles` and `name` are left out, and that the id comes back
  // without being requested.
  expect(result.hits).toEqual([{ objectID: 'müller', town: 'Belvento', _highlightResult: { name } }]);
  expect(searchFacet(index, 'styles', { facetQuery: 'c' }).facetHits).toEqual([
    { value: 'cafe', highlighted: '<em>c</em>afe', count: 2 },
  ]);
});

describe('the official client', () => {
  let brumo: TestServices;
  let ada: Phone;
  let client: Algoliasearch;
  // The tests below share this server and its state. The first one expects that no rider has a
  // name yet.
  beforeAll(async () => {
    brumo = await startTestServices();
    ada = await brumo.signUp('ada');
    // The client takes the protocol separately, so the host must not contain it.
    const url = brumo.services.origin.replace('http://', '');
    client = algoliasearch('local', 'local', { hosts: [{ url, protocol: 'http', accept: 'readWrite' }] });
  });
  afterAll(() => brumo.close());

  const find = async (indexName: string, params: object = {}) => {
    // Drops responses that the client may have kept, so a repeated request sees the state the test
    // has just changed.
    await client.clearCache();
    const { results } = await client.searchForHits({ requests: [{ indexName, ...params }] });
    return results[0]?.hits ?? [];
  };

  test('finds a rider as soon as they have a name, and suggests them while they ride', async () => {
    expect(await find('profile')).toEqual([]);
    const styles = { ridingStyles: [{ _id: 'cafe', style: 'Cafe' }] };
    brumo.services.tables.profiles.update(ada.id, { username: 'Ada Ride', ...styles });
    // The prefix is ignored when the index is looked up. Searching around a place without a radius
    // only sorts, so it excludes nobody.
    const [rider] = await find('staging_profile-alive', { query: 'ada', aroundLatLngViaIP: true });
    expect(rider).toMatchObject({
      objectID: ada.id,
      _id: ada.id,
      username: 'Ada Ride',
      ridingStyles: ['cafe'],
    });

    // The same facet is asked for in two ways, as the client uses a different route for each: one
    // for a single index, and the one for several queries with the type `facet`.
    const facet = { indexName: 'profile', facetName: 'ridingStyles' };
    expect((await client.searchForFacetValues(facet)).facetHits).toMatchObject([{ value: 'cafe', count: 1 }]);
    const request = { type: 'facet', indexName: 'profile', facet: 'ridingStyles' } as const;
    const { results } = await client.searchForFacets({ requests: [request] });
    expect(results[0]?.facetHits).toMatchObject([{ value: 'cafe', count: 1 }]);
  });

  test('finds skills, makes and their models, and clubs that are open', async () => {
    const skill = { objectID: 'own', label: 'Wheelies' };
    await ada.command(ActionTypes.SKILL_CUSTOM_ADD, skill);
    // There are 22 skills in the catalogue, more than the default page of 20 would return.
    expect(await find('skills', { filters: 'userGenerated=0', hitsPerPage: 50 })).toHaveLength(22);
    const own = await find('skills', { filters: `userGenerated=1 AND createdBy:${ada.id}` });
    expect(own).toMatchObject([skill]);

    const makes = await client.searchSingleIndex({ indexName: 'makes', searchParams: { query: 'pike' } });
    expect(makes.hits).toMatchObject([{ name: 'Pike & Dell' }]);
    expect(await find('models', { filters: 'make:Pike & Dell', query: 'mesa' })).toMatchObject([
      { name: 'Mesa 1200' },
    ]);

    const ridingStyles = [{ _id: 'cafe', style: 'Cafe Racer' }];
    const club = { name: 'Night Owls', location: {}, memberCount: 1, isPrivate: true, ridingStyles };
    // Club b has no `archived` field and must still pass `archived:false`. The query finds it by
    // its riding style, as its name does not contain "cafe".
    brumo.services.database.set('/clubs/directory', { a: { ...club, archived: true }, b: club });
    expect(await find('club', { filters: 'archived:false', query: 'cafe' })).toMatchObject([
      { _id: 'b', name: 'Night Owls', memberCount: 1, isPrivate: true },
    ]);
  });

  // The column is the number of characters read so far: `archived` has 8, and then the operator is
  // missing.
  test.each([
    ['club', { filters: 'archived' }, 400, 'filters: Expected ":" or a comparison at col 8'],
    ['nothing', {}, 404, 'Index nothing does not exist'],
  ])('receives the reason why %s %j fails', async (indexName, params, status, message) => {
    await expect(find(indexName, params)).rejects.toMatchObject({ status, message });
  });
});
