import { Analytics, Prefixes } from '@/core/analytics';
import type { Refinements } from './Search';

const DEBOUNCE_MS = 1_000;

interface SearchContext {
  searchText?: string;
  refinements?: Refinements;
  /** The name of the index in the analytics: "accounts", "club", "make" … */
  index: string;
  contextNamespace: string;
}

/** Logs a search once the rider has stopped typing. */
export const sendInputSearchAnalytic = debounced((searchText: string, index: string) => {
  if (!searchText || !index) return;
  Analytics.logEvent(Prefixes.SEARCH)
    .searchInput()
    .sendWithParameters({ searchText, index }, { applyContext: true });
});

export const sendRefinementAnalytic = debounced((refinements: Refinements | undefined, index: string) => {
  if (!refinements || Object.keys(refinements).length === 0 || !index) return;
  Analytics.logEvent(Prefixes.SEARCH)
    .refinement()
    .sendWithParameters({ ...refinementsToParams(refinements), index }, { applyContext: true });
});

/** Sets the search context of the following events. */
export function updateContext({ searchText, refinements, index, contextNamespace }: SearchContext): void {
  Analytics.setContext(contextNamespace, { ...refinementsToParams(refinements), index, searchText });
}

/** The number of chosen values, by attribute. */
const refinementsToParams = (refinements: Refinements = {}) =>
  Object.fromEntries(
    Object.entries(refinements)
      .filter(([, values]) => values?.length > 0)
      .map(([attribute, values]) => [attribute, String(values.length)]),
  );

function debounced<Inputs extends unknown[]>(run: (...inputs: Inputs) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...inputs: Inputs): void => {
    clearTimeout(timer);
    timer = setTimeout(() => run(...inputs), DEBOUNCE_MS);
  };
}
