import type { TestServices } from '../server/testServices';

/** The local services of a test file that begins with the comment "@localServices". */
export const localServices = (globalThis as unknown as { readonly __localServices: TestServices })
  .__localServices;
