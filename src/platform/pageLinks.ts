import { browserTab } from './browserTab';

/**
 * How deep links reach the browser build: one that opens the page is its query, as in
 * "/?route=Club&clubId=1". One that is opened while the page runs is its hash, as in "#?route=Club&clubId=1",
 * so that the page doesn't reload.
 */

export function getInitialPageLink(): URL | null {
  initialLink ??= readInitialLink();
  return initialLink.link;
}

let initialLink: { readonly link: URL | null } | undefined;

/** Removes the link from the address, so that a reload or a bookmark doesn't open it again. */
function readInitialLink() {
  const tab = browserTab();
  const pageUrl = new URL(tab.location.href);
  const link = linkFromHash(pageUrl) ?? (pageUrl.search ? pageUrl : null);
  if (link) tab.history.replaceState(tab.history.state, '', tab.location.pathname);
  return { link };
}

export function onPageLink(listener: (link: URL) => void): () => void {
  const tab = browserTab();
  const handleHashChange = ({ newURL }: HashChangeEvent) => {
    const link = linkFromHash(new URL(newURL));
    if (!link) return;
    // Otherwise the same link couldn't be opened twice, and a reload would open it again.
    tab.history.replaceState(tab.history.state, '', tab.location.pathname);
    listener(link);
  };
  tab.addEventListener('hashchange', handleHashChange);
  return () => tab.removeEventListener('hashchange', handleHashChange);
}

/** Opens a deep link to this page without a reload. Returns whether it was one. */
export function followPageLink({ origin, pathname, search }: URL): boolean {
  const { location } = browserTab();
  const isHere = origin === location.origin && pathname === location.pathname && search !== '';
  if (isHere) location.hash = search;
  return isHere;
}

/** `branch.web.ts` puts this parameter into each of its links. */
export const isBranchLink = (link: URL) => link.searchParams.has('$canonical_url');

function linkFromHash({ hash, origin, pathname }: URL): URL | null {
  return hash.startsWith('#?') ? new URL(pathname + hash.slice(1), origin) : null;
}
