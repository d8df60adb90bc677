import type * as Links from './links';
import { followPageLink, getInitialPageLink, isBranchLink, onPageLink } from './pageLinks';

export const openURL: typeof Links.openURL = async (url) => {
  const address = new URL(url, window.location.href);
  if (followPageLink(address)) return;
  if (['https:', 'http:'].includes(address.protocol)) {
    window.open(address, '_blank', 'noopener');
  } else if (['mailto:', 'tel:', 'sms:'].includes(address.protocol)) {
    window.location.assign(address);
  } else {
    // Links may be written by riders, and a "javascript:" link would run in this page.
    throw new Error(`The browser opens no "${address.protocol}" addresses.`);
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
