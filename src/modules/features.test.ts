/*
 * Guards the module folders against circular imports. Each folder becomes a node, the import
 * statements in its sources become the edges, and the test strips away nodes that cannot close a
 * circle until nothing more changes.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const features = readdirSync(__dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

/** Which others a feature imports from, types aside. */
function needsOf(feature: string): ReadonlySet<string | undefined> {
  const files = readdirSync(join(__dirname, feature), { recursive: true, encoding: 'utf8' });
  const sources = files.filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'));
  const text = sources.map((file) => readFileSync(join(__dirname, feature, file), 'utf8')).join('');
  const imports = text.matchAll(/import (?!type )[^;]*? from '@\/modules\/(\w+)/g);
  return new Set([...imports].map(([, other]) => other).filter((other) => other !== feature));
}

test('features do not need each other in a circle, which lint sees between files only', () => {
  const all = new Map(features.map((feature) => [feature, needsOf(feature)]));
  const needs = (one: string, other: string) => all.get(one)?.has(other);
  // Where a needs b and b needs c, the first pass drops a, which nobody needs, and c, which needs
  // nobody. The second drops b, and the loop ends once a pass removes nothing.
  let left = features;
  for (let before = Number.POSITIVE_INFINITY; left.length < before; ) {
    before = left.length;
    left = left.filter(
      (one) => left.some((other) => needs(one, other)) && left.some((other) => needs(other, one)),
    );
  }
  expect(left).toEqual([]);
});
