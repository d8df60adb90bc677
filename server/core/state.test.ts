/*
 * Checks that the state survives restarts, cut-off writes, failed transactions and a full disk,
 * and that its log is compacted when that pays. Each test works in a temporary folder of its own.
 * Opening the state again on the same file stands for a restart, and shows what has really reached
 * the disk.
 */
import fs, { appendFileSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { allowLogged } from '../../test/logged';
import { State } from './state';
import { GroupedTable } from './table';

type Rider = { readonly name: string; readonly club?: string };

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'brumo-state-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * The part has to be added before the start, since a start may rewrite the file from the parts it
 * knows.
 */
function open(origin = 'http://localhost:4100') {
  const state = new State(join(folder, 'state.jsonl'), origin);
  const riders = state.add('riders', (change) => new GroupedTable<Rider>(change, ({ club = '' }) => club));
  state.start();
  return { state, riders };
}

it('restores everything but a half-written last change', () => {
  const before = open();
  before.riders.put('a', { name: 'Ada' });
  before.riders.put('b', { name: 'Bo' });
  before.riders.put('a', { name: 'Adele' });
  before.riders.delete('b');
  // No close: the process is killed, in the middle of a further change.
  appendFileSync(join(folder, 'state.jsonl'), '[["riders","c",{"na');

  const after = open();
  expect([...after.riders.entries()]).toEqual([['a', { name: 'Adele' }]]);
  // Loading has cut off the unfinished line. Otherwise this change would be appended to it, and
  // the next start couldn't parse the result.
  after.riders.put('d', { name: 'Dana' });
  expect(open().riders.get('d')).toEqual({ name: 'Dana' });
});

it('rolls a failed transaction back, in memory and on disk', () => {
  const { state, riders } = open();
  riders.put('a', { name: 'Ada' });
  const work = () =>
    state.transaction(() => {
      riders.put('a', { name: 'Changed' });
      riders.put('b', { name: 'Bo' });
      throw new Error('no');
    });
  expect(work).toThrow('no');
  // The first state shows the rollback in memory, the newly opened one what is on disk.
  for (const { riders: kept } of [{ riders }, open()]) expect(kept.values()).toEqual([{ name: 'Ada' }]);
});

it('refuses changes that do not fit on the disk, and keeps working', () => {
  allowLogged('could not be compacted');
  const { riders } = open();
  for (const name of ['A', 'Ad', 'Ada']) riders.put('a', { name });
  // Each write stores up to 20 characters and then fails, so there is a partial line to remove.
  const disk = jest.spyOn(fs, 'appendFileSync').mockImplementation((file, text) => {
    fs.writeSync(file as number, String(text).slice(0, 20));
    throw new Error('ENOSPC');
  });
  expect(() => riders.put('a', { name: 'Adele' })).toThrow('ENOSPC');
  expect(riders.get('a')).toEqual({ name: 'Ada' });
  // Two of three changes are outdated, so the start tries to compact the file, for which there is no room either.
  const next = open();
  disk.mockRestore();

  // The failed compaction has left the old file in use, and it still takes changes.
  next.riders.put('b', { name: 'Bo' });
  expect(open().riders.values()).toEqual([{ name: 'Ada' }, { name: 'Bo' }]);
});

// Compacting needs more than two changes per key: 2 changes to one record stay as they are, while
// 3 are reduced to one line.
it.each([
  [2, 2],
  [3, 1],
])('after %i changes to one record, the next start leaves %i in the file', (changes, left) => {
  const { riders } = open();
  for (let number = 1; number <= changes; number += 1) riders.put('a', { name: `Ada ${number}` });
  expect(open().riders.get('a')).toEqual({ name: `Ada ${changes}` });
  expect(readFileSync(join(folder, 'state.jsonl'), 'utf8').match(/\n/g)).toHaveLength(left);
});

it('keeps groups up to date, also after a rollback', () => {
  const { state, riders } = open();
  riders.put('a', { name: 'Ada', club: 'north' });
  riders.put('b', { name: 'Bo', club: 'north' });
  // Moving to another club has to take the rider out of the old group as well.
  riders.put('a', { name: 'Ada', club: 'south' });
  expect(() =>
    state.transaction(() => {
      riders.delete('b');
      throw new Error('no');
    }),
  ).toThrow('no');
  for (const { riders: kept } of [{ riders }, open()])
    expect(['north', 'south'].map((club) => kept.group(club).map(({ name }) => name))).toEqual([
      ['Bo'],
      ['Ada'],
    ]);
});

it('replaces its old address in stored URLs', () => {
  open('http://localhost:4100').riders.put('a', { name: 'http://localhost:4100/a.svg' });
  expect(open('http://localhost:5200').riders.get('a')).toEqual({ name: 'http://localhost:5200/a.svg' });
});
