import { logger } from '@/core/logger';
import { IDP } from '@/model/community';
import { signOut } from '@/platform/authentication';
import { crashReports } from '@/platform/crashReports';
import { facebookLogin } from '@/platform/facebookLogin';
import { localNotifications } from '@/platform/localNotifications';
import { pushMessages } from '@/platform/pushMessages';

interface EndingSession {
  readonly idp: IDP;
  /** The Firebase session has ended already. */
  readonly isSignedOutOfFirebase: boolean;
}

/**
 * Signs the rider out of the outside services and clears their notifications. When one step fails, the others still
 * run.
 *
 * Only quick steps are awaited. Deleting the push token may wait long for the network, and a rider who signs in
 * before the logout is over would be signed out again.
 */
export async function signOutOfServices({ idp, isSignedOutOfFirebase }: EndingSession): Promise<void> {
  void attempt(() => localNotifications.setBadgeCount(0));
  void attempt(() => localNotifications.cancelAllDisplayed());
  void attempt(() => pushMessages.deleteToken());
  crashReports.setUser(null);
  if (!isSignedOutOfFirebase) await attempt(signOut);
  await attempt(async () => {
    // Riders who signed in another way may have connected Facebook to find their friends.
    if (idp === IDP.FACEBOOK || (await facebookLogin.isInUse())) await facebookLogin.logOut();
  });
}

async function attempt(step: () => Promise<void>): Promise<void> {
  try {
    await step();
  } catch (error) {
    logger.warn(error);
  }
}
