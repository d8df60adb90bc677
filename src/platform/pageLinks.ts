import { browserTab } from './browserTab';

/**
 * How links reach the browser form. A link opens the page with a query, as in "/?route=Club&clubId=1". One that
 * arrives while the page runs stands behind a "#", as in "#?route=Club&clubId=1", so that the page stays.
 */

export function getInitialPageLink(): URL | null {
  initialLink ??= takeLink();
  return initialLink.link;
}

let initialLink: { readonly link: URL | null } | undefined;

/** Takes the link out of the address, where a reload or a bookmark would open it again. */
function takeLink() {
  const tab = browserTab();
  const address = new URL(tab.location.href);
  const link = linkBehindHash(address) ?? (address.search ? address : null);
  if (link) tab.history.replaceState(tab.history.state, '', tab.location.pathname);
  return { link };
}

export function onPageLink(listener: (link: URL) => void): () => void {
  const tab = browserTab();
  const hear = ({ newURL }: HashChangeEvent) => {
    const link = linkBehindHash(new URL(newURL));
    if (!link) return;
    // Otherwise the same link could not be followed twice, and a reload would follow it again.
    tab.history.replaceState(tab.history.state, '', tab.location.pathname);
    listener(link);
  };
  tab.addEventListener('hashchange', hear);
  return () => tab.removeEventListener('hashchange', hear);
}

/** Follows a link to this page without loading the page anew. Says whether it was one. */
export function followPageLink({ origin, pathname, search }: URL): boolean {
  const { location } = browserTab();
  const isHere = origin === location.origin && pathname === location.pathname && search !== '';
  if (isHere) location.hash = search;
  return isHere;
}

/** The browser's stand-in for Branch puts into a link what Branch keeps on its servers. */
export const isBranchLink = (link: URL) => link.searchParams.has('$canonical_url');

function linkBehindHash({ hash, origin, pathname }: URL): URL | null {
  return hash.startsWith('#?') ? new URL(pathname + hash.slice(1), origin) : null;
}
