export interface RidingStyle {
  readonly _id: string;
  /** The English name, which is also the key of its translation. */
  readonly style: string;
  readonly description?: string;
  readonly isDeleted?: boolean;
}
