import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { runInNewContext } from 'node:vm';

const FOLDER = '/_expo/static/js/web';
/** What a rider with a stored session needs at once, by the names of the files that `import()` names. */
const FOR_RIDERS = ['SignedIn', 'firebaseAuth'];
/** In characters. What less is shared by some pieces comes with each of them: it isn't worth a request. */
const WORTH_A_FILE = 20_000;

interface Module {
  readonly text: string;
  /**
   * The same with its function in brackets. Browsers read such a function once, while the script arrives, and others a
   * second time when they run.
   */
  readonly textAtOnce: string;
  readonly needs: readonly number[];
  /** The pieces that it loads later: the first module of each, and its address. */
  readonly later: readonly (readonly [id: number, address: string])[];
  readonly isStylesheet: boolean;
}

type Ids = ReadonlySet<number>;

/**
 * Deals out the script of a built page anew. The first download holds what runs until a visitor's first screen stands, as
 * seen in a trial run; the rest of what Expo put there comes after it. Expo also puts there what two later pieces share,
 * which would grow with every feature. Here a piece brings what it needs and the pieces before it have not brought; what
 * several pieces would bring lies in files of its own.
 */
export function dealOutPieces(dist: string): void {
  const page = join(dist, 'index.html');
  const html = readFileSync(page, 'utf8');
  const files = readdirSync(join(dist, FOLDER)).filter((file) => file.endsWith('.js'));
  const addresses = files.map((file) => `${FOLDER}/${file}`);
  const isRuntime = (address: string) => address.includes('/__expo-metro-runtime');
  const isFirst = (address: string) => html.includes(address) && !address.includes('/__common');

  const modules = new Map<number, Module>();
  const first = new Set<number>();
  const starts: number[] = [];
  for (const address of addresses) {
    const file = modulesIn(readFileSync(join(dist, address), 'utf8'));
    for (const [id, module] of file.modules) {
      modules.set(id, module);
      if (isFirst(address)) first.add(id);
    }
    if (isFirst(address)) starts.push(...file.starts);
  }
  const ran = tryPage(dist);

  const contents = shareOut(modules, first);
  for (const address of addresses) if (!isRuntime(address)) rmSync(join(dist, address));
  const stylesheets = html.match(/(?<=<link rel="stylesheet" href=")[^"]*/g) ?? [];
  const write = (name: string, text: string): string => {
    const file = `${FOLDER}/${name}-${createHash('md5').update(text).digest('hex')}.js`;
    writeFileSync(join(dist, file), text);
    return file;
  };
  const textOf = (ids: Iterable<number>) => [...ids].map((id) => modules.get(id)?.text).join('\n');

  const atOnce = [...first].filter((id) => ran.has(id));
  const after = [...first].filter((id) => !ran.has(id));
  const rest = write('rest', textOf(after));
  const main = write(
    'main',
    [
      ...atOnce.map((id) => modules.get(id)?.textAtOnce),
      `__registerSegment(1,()=>loadRest(),${JSON.stringify(after)});`,
      ...starts.map((id) => `__r(${id});`),
    ].join('\n'),
  );
  const pieces = Object.fromEntries(
    [...contents].map(([address, { shared, own }]) => [
      address,
      [
        ...([...own].some((id) => modules.get(id)?.isStylesheet) ? stylesheets : []),
        rest,
        ...shared.map((ids) => write('shared', textOf(ids))),
        write(nameOf(address), textOf(own)),
      ],
    ]),
  );

  const forRiders = Object.keys(pieces).filter((address) => FOR_RIDERS.includes(nameOf(address)));
  const loader = readFileSync(join(__dirname, 'loadPieces.js'), 'utf8').trim().replace(/;$/, '');
  const values = [pieces, forRiders, rest].map((value) => JSON.stringify(value));
  const script = `<script>(${loader})(${values.join()})</script>`;
  writeFileSync(
    page,
    html
      .replace(/<link rel="(preload|stylesheet)" href="[^"]*\.css"[^>]*>\s*/g, '')
      .replace(/<script src="[^"]*\/__common[^>]*><\/script>/, '')
      .replace(/(<script src=")[^"]*\/index-[^"]*/, (_, tag) => tag + main)
      // Behind what defines modules, and before those that run: the loader can put others between.
      .replace(/<script src="[^"]*\/__expo-metro-runtime[^>]*><\/script>/, (runtime) => runtime + script),
  );
}

/** The modules that run until a visitor's first screen stands. */
function tryPage(dist: string): Ids {
  const trial = spawnSync(process.execPath, [join(__dirname, 'tryPage.js'), dist], {
    encoding: 'utf8',
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  if (trial.status !== 0) throw new Error('The built page could not be tried.');
  return new Set(JSON.parse(trial.stdout));
}

/** Such as "maplibre" for "/…/maplibre-0123abcd.js". */
const nameOf = (address: string): string => basename(address).replace(/-[^-]*$/, '');

/** A built file does nothing but define modules and start some, so running it tells them. */
function modulesIn(code: string) {
  const modules = new Map<number, Module>();
  const starts: number[] = [];
  type Needs = readonly number[] | (Record<string, number> & { readonly paths: Record<string, string> });
  const define = (factory: () => void, id: number, needs: Needs) => {
    const { paths: known = {}, ...ids } = { ...needs } as { paths?: Record<string, string> } & Record<
      string,
      number
    >;
    const paths = { ...unnamedPieces(`${factory}`, ids), ...known };
    const given = JSON.stringify(Object.keys(paths).length > 0 ? { ...ids, paths } : needs);
    modules.set(id, {
      text: `__d(${factory},${id},${given});`,
      textAtOnce: `__d((${factory}),${id},${given});`,
      needs: Object.values(ids).filter((needed) => !(needed in paths)),
      later: Object.entries(paths).map(([first, address]) => [Number(first), address]),
      isStylesheet: /\)\s*\{\}$/.test(`${factory}`),
    });
  };
  runInNewContext(code, { __d: define, __r: (id: number) => starts.push(id) });
  return { modules, starts };
}

/**
 * What is loaded with `import()` in one place and needed at once in several others has no file of its own: Expo puts it
 * into the first download, where it doesn't stay. Such an import gets a piece here.
 */
const unnamedPieces = (factory: string, ids: Readonly<Record<string, number>>): Record<string, string> =>
  Object.fromEntries(
    [...factory.matchAll(/(\w+)\[(\d+)\],\s*\1\.paths/g)].map(([, , place = '']) => [
      ids[place],
      `${FOLDER}/module${ids[place]}-.js`,
    ]),
  );

interface Content {
  readonly shared: readonly Ids[];
  readonly own: Ids;
}

/** Which modules each piece brings, by the piece's address. `first` are those that are there from the beginning. */
function shareOut(modules: ReadonlyMap<number, Module>, first: Ids): ReadonlyMap<string, Content> {
  const entries = new Map(
    [...modules.values()].flatMap(({ later }) => later.map(([id, address]) => [address, id])),
  );
  const all = new Map([...entries].map(([address, id]) => [address, reach(modules, id)] as const));
  const missing = withoutKnown(modules, first, all);

  const users = new Map<number, string[]>();
  for (const [address, ids] of missing)
    for (const id of ids) users.set(id, [...(users.get(id) ?? []), address]);
  const groups = new Map<string, Set<number>>();
  for (const [id, addresses] of users) {
    // The module that a piece begins with comes last, when all that it needs is there.
    if (addresses.length === 1 || [...entries.values()].includes(id)) continue;
    const key = addresses.join();
    groups.set(key, (groups.get(key) ?? new Set()).add(id));
  }
  const size = (ids: Ids) => [...ids].reduce((sum, id) => sum + (modules.get(id)?.text.length ?? 0), 0);
  const files = [...groups].filter(([, ids]) => size(ids) >= WORTH_A_FILE);

  return new Map(
    [...missing].map(([address, ids]) => {
      const shared = files.filter(([key]) => key.split(',').includes(address)).map(([, group]) => group);
      return [
        address,
        { shared, own: new Set([...ids].filter((id) => !shared.some((group) => group.has(id)))) },
      ];
    }),
  );
}

/** What runs with a module, itself included. */
function reach(modules: ReadonlyMap<number, Module>, from: number, found = new Set<number>()): Set<number> {
  if (found.has(from)) return found;
  found.add(from);
  for (const id of modules.get(from)?.needs ?? []) reach(modules, id, found);
  return found;
}

/** Takes from each piece what is there by the time that anything can ask for the piece. */
function withoutKnown(
  modules: ReadonlyMap<number, Module>,
  first: Ids,
  all: ReadonlyMap<string, Ids>,
): ReadonlyMap<string, Ids> {
  const asksFor = (ids: Ids, address: string) =>
    [...ids].some((id) => modules.get(id)?.later.some(([, asked]) => asked === address));
  const everything: Ids = new Set(modules.keys());
  const known = new Map([...all.keys()].map((address) => [address, everything]));
  // Pieces can ask for each other in a circle: what is known shrinks until it holds for all of them.
  for (let isSettled = false; !isSettled; ) {
    isSettled = true;
    for (const [address, before] of known) {
      const ways = [...all]
        .filter(([, ids]) => asksFor(ids, address))
        .map(([parent, ids]) => [ids, known.get(parent)]);
      if (asksFor(first, address)) ways.push([first]);
      const now = new Set([...before].filter((id) => ways.every((way) => way.some((ids) => ids?.has(id)))));
      if (now.size < before.size) isSettled = false;
      known.set(address, now);
    }
  }
  return new Map(
    [...all].map(([address, ids]) => [
      address,
      new Set([...ids].filter((id) => !known.get(address)?.has(id))),
    ]),
  );
}
