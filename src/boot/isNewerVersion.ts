/** Whether version `a` is newer than `b`. Only the parts that both have count: 1.81 is as new as 1.81.1. */
export function isNewerVersion(a: string, b: string): boolean {
  const [partsOfA, partsOfB] = [a.split('.'), b.split('.')];
  const shared = Math.min(partsOfA.length, partsOfB.length);
  if (shared < 2) throw new Error(`Unable to parse versions data: ${a}/${b}`);

  for (let index = 0; index < shared; index += 1) {
    const [partOfA = '', partOfB = ''] = [partsOfA[index], partsOfB[index]];
    const [numberInA, numberInB] = [Number.parseInt(partOfA, 10), Number.parseInt(partOfB, 10)];
    if (Number.isNaN(numberInA) || Number.isNaN(numberInB)) {
      throw new Error(`Unable to parse major/minor version: ${partOfA}/${partOfB}`);
    }
    if (numberInA !== numberInB) return numberInA > numberInB;
  }
  return false;
}
