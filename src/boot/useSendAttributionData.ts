import { useEffect } from 'react';
import { attributionEvent } from '@/api/sharing';
import { startupCache } from '@/api/startupCache';
import { Analytics } from '@/core/analytics';
import { logger } from '@/core/logger';
import { type BranchParams, branch } from '@/platform/branch';
import { hasLaunchedBefore } from './firstLaunch';

/** Reports to the server and the analytics which link or campaign brought a rider to the application. */
export function useSendAttributionData(profileId: string): void {
  useEffect(() => {
    if (!profileId) return;
    let isCancelled = false;
    branch
      .getLatestReferringParams()
      .then((params) => (isCancelled ? undefined : sendAttributionData(params, profileId)))
      .catch((error: unknown) => logger.tag('attribution-event').error(error));
    return () => {
      isCancelled = true;
    };
  }, [profileId]);
}

async function sendAttributionData(params: BranchParams, profileId: string): Promise<void> {
  const firstLaunchAfterInstall = !(await hasLaunchedBefore());
  // `undefined` doesn't rule out a campaign, only `false` does.
  if (params['+clicked_branch_link'] === false) return;

  const event = {
    last_attributed_touch_data: params,
    profileId,
    firstLaunchAfterInstall,
    name: 'AUTH_SESSION_START',
  };
  startupCache.registerForAfterStartup(() => {
    attributionEvent(event).catch(logger.info);
  });
  Analytics.setUserProperties(campaignProperties(params));
}

const CAMPAIGN_FIELDS = ['utm_source', '~campaign', '~campaign_id', '+referrer', '~feature', '3p'];

/** "~campaign" becomes the user property "attr_campaign". */
const campaignProperties = (params: BranchParams) =>
  Object.fromEntries(
    CAMPAIGN_FIELDS.filter((field) => params[field] != null && params[field] !== '').map((field) => [
      `attr_${field.replace(/[~+]/g, '')}`,
      params[field],
    ]),
  );
