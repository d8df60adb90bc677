/*
 * Opens addresses and reports incoming links in the browser. Links that `followPageLink` accepts
 * go no further; the others open a new tab or are handed to the browser by their protocol.
 */
import type * as Links from './links';
import { followPageLink, getInitialPageLink, isBranchLink, onPageLink } from './pageLinks';

export const openURL: typeof Links.openURL = async (url) => {
  // A relative address is resolved against the current page, and one that can't be parsed rejects
  // the promise.
  const target = new URL(url, window.location.href);
  if (followPageLink(target)) return;
  if (['https:', 'http:'].includes(target.protocol)) {
    window.open(target, '_blank', 'noopener');
  } else if (['mailto:', 'tel:', 'sms:'].includes(target.protocol)) {
    window.location.assign(target);
  } else {
    // Links may be written by riders, and a "javascript:" link would run in this page.
    throw new Error(`The browser opens no "${target.protocol}" addresses.`);
  }
};

export const getInitialLink: typeof Links.getInitialLink = async () => {
  const link = getInitialPageLink();
  return link && !isBranchLink(link) ? link.href : null;
};

export const onLink: typeof Links.onLink = (listener) =>
  onPageLink((link) => {
    if (!isBranchLink(link)) listener(link.href);
  });
