// What Hermes, the phones' engine, has of ES2023's arrays. `tsconfig.json` leaves that library out, because Hermes has no
// `toSorted`.
interface HermesArray<T> {
  findLast<S extends T>(predicate: (value: T, index: number) => value is S): S | undefined;
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
  toReversed(): T[];
}
interface ReadonlyArray<T> extends HermesArray<T> {}
interface Array<T> extends HermesArray<T> {}
