import type { Store } from '@reduxjs/toolkit';
import { Analytics, Prefixes } from '@/core/analytics';
import type { EventParameters } from '@/core/eventSender';
import { logger } from '@/core/logger';
import { RIDE_LINK } from '@/model/routes';
import { actionCreators as tracking } from '@/modules/Tracking/trackingSlice';
import { type BranchParams, branch } from '@/platform/branch';
import { openAfterDialogs } from '@/platform/dialogs/pendingDialogs';
import { getInitialLink, onLink } from '@/platform/links';
import type { RootState } from '@/store/state';
import { handleDynamicLinkError, handleLink, keepWaitingLink } from './deepLinks';
import { completeInstallation, hasLaunchedBefore } from './firstLaunch';

/**
 * Listens to the deep links of both sources: Branch, and the system (`platform/links`). Returns the function that
 * stops it.
 */
export function receiveDeepLinks(store: Store<RootState>): () => void {
  const subscriptions = [keepWaitingLink(store)];
  let isCancelled = false;
  isNewInstallation()
    .then((isNew) => {
      if (isCancelled) return;
      subscriptions.push(receivePlainLinks(store, isNew));
      subscriptions.push(receiveBranchLinks(store, isNew));
    })
    .catch(handleDynamicLinkError);
  return () => {
    isCancelled = true;
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

async function isNewInstallation(): Promise<boolean> {
  try {
    if (await hasLaunchedBefore()) return false;
    await completeInstallation();
    return true;
  } catch (error) {
    logger.error(error);
    return false;
  }
}

type OpeningEvent = 'installed_with' | 'opened_with' | 'used_while_running';

const reportOpening = (event: OpeningEvent, parameters: EventParameters) =>
  Analytics.logEvent(Prefixes.DEEP_LINK)[event]().sendWithParameters(parameters);

function receiveBranchLinks(store: Store<RootState>, isNew: boolean): () => void {
  return branch.subscribe(({ error, params }) => {
    if (error) return handleDynamicLinkError(error);
    // Branch reports every opening of the application, also without a link.
    if (!params?.['+clicked_branch_link']) return;

    const link = linkOf(params);
    const parameters = { link, ...handleLink(store, link), ...withoutPreview(params) };
    const event = params['+rn_cached_initial_event'] ? 'opened_with' : 'used_while_running';
    reportOpening(isNew ? 'installed_with' : event, parameters);
    if ('referrerProfileId' in parameters && parameters.referrerProfileId) {
      const captured = { ...parameters, newAppInstallation: isNew };
      Analytics.logEvent(Prefixes.REFERRAL).captured().sendWithParameters(captured);
    }
  });
}

function linkOf({ $canonical_url: base = '', $deeplink_path: path = '' }: BranchParams): string {
  return `${base}${base.endsWith('/') ? '' : '/'}${path}`;
}

/** Parameters that only describe how the link is previewed. They are left out of the analytics. */
const PREVIEW_PARAMETERS = [
  '$android_deepview',
  '$android_passive_deepview',
  '$canonical_identifier',
  '$desktop_deepview',
  '$ios_deepview',
  '$ios_passive_deepview',
  '$og_image_url',
  '$og_description',
  '$og_title',
  '$locally_indexable',
];

const withoutPreview = (params: BranchParams) =>
  Object.fromEntries(Object.entries(params).filter(([name]) => !PREVIEW_PARAMETERS.includes(name)));

/** Unlike with Branch, a refused link is not reported as an opening. */
function receivePlainLinks(store: Store<RootState>, isNew: boolean): () => void {
  const receive = (link: string, event: OpeningEvent) => {
    // A tap on the notification of the ride under way is reported as no link.
    if (link === RIDE_LINK) {
      void openAfterDialogs(() => store.dispatch(tracking.toggle(true)));
      return;
    }
    const navParams = handleLink(store, link);
    if (navParams) reportOpening(event, { link, ...navParams });
  };
  getInitialLink()
    .then((link) => link && receive(link, isNew ? 'installed_with' : 'opened_with'))
    .catch(handleDynamicLinkError);
  return onLink((link) => receive(link, 'used_while_running'));
}
