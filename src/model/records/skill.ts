export interface Skill {
  readonly objectID: string;
  /** The English label, which is also the key of its translation; a rider's own skill has none. */
  readonly label: string;
  /** Whether a rider made it up. The search index holds 0 and 1. */
  readonly userGenerated: boolean | 0 | 1;
  /** The rider who made it up. */
  readonly createdBy?: string;
}
