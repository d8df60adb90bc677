/*
 * Turns query parameters into nested data in two steps: names are split at their brackets to build
 * a tree of maps, which is then converted to plain objects and lists.
 */
import type { Data } from './feature';

/**
 * Parses nested query parameters: "bounds[northEast][latitude]=1" is `{bounds: {northEast: {latitude: '1'}}}`, and
 * both "reasons[]=a&reasons[]=b" and "reasons[0]=a&reasons[1]=b" are lists.
 */
export function readQuery(query: URLSearchParams): Data {
  const root: Branch = new Map();
  for (const [name, value] of query) {
    const path = name.split('[').map((part, index) => (index === 0 ? part : part.replace(/]$/, '')));
    let branch = root;
    for (const [index, part] of path.entries()) {
      // An empty part takes the next number: "a[]=x&a[]=y" stores x under "0" and y under "1".
      const key = part === '' ? String(branch.size) : part;
      if (index === path.length - 1) {
        branch.set(key, value);
        break;
      }
      const next = branch.get(key);
      const child: Branch = next instanceof Map ? next : new Map();
      branch.set(key, child);
      branch = child;
    }
  }
  return Object.fromEntries([...root].map(([key, value]) => [key, plain(value)]));
}

type Branch = Map<string, string | Branch>;

function plain(value: string | Branch): unknown {
  if (typeof value === 'string') return value;
  const keys = [...value.keys()];
  // Values keep the order in which their keys first came, whatever the numbers say.
  if (keys.every((key) => /^\d+$/.test(key))) return [...value.values()].map(plain);
  return Object.fromEntries([...value].map(([key, child]) => [key, plain(child)]));
}
