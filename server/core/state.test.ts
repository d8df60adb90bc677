import { appendFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { State } from './state';
import { Table } from './table';

type Rider = { readonly name: string };

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'brumo-state-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

function open(origin = 'http://localhost:4100') {
  const state = new State(join(folder, 'state.jsonl'), origin);
  const riders = state.add('riders', (note) => new Table<Rider>(note));
  state.start();
  return { state, riders };
}

it('keeps everything but the write that was cut off', () => {
  const before = open();
  before.riders.put('a', { name: 'Ada' });
  before.riders.put('b', { name: 'Bo' });
  before.riders.put('a', { name: 'Adele' });
  before.riders.delete('b');
  // No close: the process is killed, in the middle of a further change.
  appendFileSync(join(folder, 'state.jsonl'), '[["riders","c",{"na');

  const after = open();
  expect([...after.riders.entries()]).toEqual([['a', { name: 'Adele' }]]);
  after.riders.put('d', { name: 'Dana' });
  expect(open().riders.get('d')).toEqual({ name: 'Dana' });
});

it('takes back all changes of work that fails, in memory and on disk', () => {
  const { state, riders } = open();
  riders.put('a', { name: 'Ada' });
  const work = () =>
    state.together(() => {
      riders.put('a', { name: 'Changed' });
      riders.put('b', { name: 'Bo' });
      throw new Error('no');
    });
  expect(work).toThrow('no');
  for (const { riders: kept } of [{ riders }, open()]) expect(kept.values()).toEqual([{ name: 'Ada' }]);
});

it('finds its own pictures under a new address', () => {
  open('http://localhost:4100').riders.put('a', { name: 'http://localhost:4100/a.svg' });
  expect(open('http://localhost:5200').riders.get('a')).toEqual({ name: 'http://localhost:5200/a.svg' });
});
