import type { Branch, BranchParams } from './branch';
import { getInitialPageLink, isBranchLink, onPageLink } from './pageLinks';

let hasReportedOpening = false;

/** Replaces Branch: the links carry their data in the query instead of leaving it on a server. */
export const branch: Branch = {
  subscribe(listener) {
    const timer = setTimeout(() => {
      // As on phones, only the first subscriber gets it.
      if (hasReportedOpening) return;
      hasReportedOpening = true;
      const opening = { ...paramsOf(getInitialPageLink()), '+rn_cached_initial_event': true };
      listener({ error: null, params: opening });
    });
    const unsubscribe = onPageLink((link) => {
      if (isBranchLink(link)) listener({ error: null, params: paramsOf(link) });
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  },
  async setIdentity() {},
  async logout() {},
  getLatestReferringParams: async () => paramsOf(getInitialPageLink()),
  async createShortLink({ canonicalIdentifier, canonicalUrl, feature, campaign, channel, controlParams }) {
    const link = new URL('/', window.location.origin);
    link.search = new URLSearchParams({
      ...controlParams,
      $canonical_identifier: canonicalIdentifier,
      $canonical_url: canonicalUrl,
      '~feature': feature,
      '~campaign': campaign,
      '~channel': channel,
    }).toString();
    return { url: link.href };
  },
};

function paramsOf(link: URL | null): BranchParams {
  if (!link || !isBranchLink(link)) return { '+clicked_branch_link': false };
  return { ...Object.fromEntries(link.searchParams), '+clicked_branch_link': true };
}
