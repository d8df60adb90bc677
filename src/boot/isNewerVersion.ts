type Version = string | number;

/** Whether version `a` is newer than `b`. Only the parts that both have count: 1.81 is as new as 1.81.1. */
export function isNewerVersion(a: Version, b: Version): boolean {
  const [partsOfA, partsOfB] = [partsOf(a), partsOf(b)];
  const shared = Math.min(partsOfA.length, partsOfB.length);
  if (shared < 2) throw new Error(`Unable to parse versions data: ${a}/${b}`);

  for (let place = 0; place < shared; place += 1) {
    const [partOfA = '', partOfB = ''] = [partsOfA[place], partsOfB[place]];
    const [numberInA, numberInB] = [Number.parseInt(partOfA, 10), Number.parseInt(partOfB, 10)];
    if (Number.isNaN(numberInA) || Number.isNaN(numberInB)) {
      throw new Error(`Unable to parse major/minor version: ${partOfA}/${partOfB}`);
    }
    if (numberInA !== numberInB) return numberInA > numberInB;
  }
  return false;
}

/** The configuration may hold "1.90" as a number, and thus as 1.9: such a version can't be compared. */
const partsOf = (version: Version) => (typeof version === 'string' ? version.split('.') : []);
