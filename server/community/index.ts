import type { Services } from '../core/services';

/** Fills an empty state with riders and what they do, dated as if `today` were the present moment. */
export function makeCommunity(_services: Services, _today: number): void {}
