import { logger } from '@/core/logger';
import { IDP } from '@/model/community';
import { signOut } from '@/platform/authentication';
import { crashReports } from '@/platform/crashReports';
import { facebookLogin } from '@/platform/facebookLogin';
import { localNotifications } from '@/platform/localNotifications';
import { pushMessages } from '@/platform/pushMessages';

interface EndingSession {
  readonly idp: IDP;
  /** Firebase has ended its session already. */
  readonly hasLeftFirebase: boolean;
}

/**
 * Takes a rider's traces off the device and out of the outside services. Whatever fails, the rest still happens.
 *
 * Only what is quick is waited for. The push service answers when the network lets it, and until the logout is over, a
 * rider who signs in meanwhile would be signed out again.
 */
export async function leaveServices({ idp, hasLeftFirebase }: EndingSession): Promise<void> {
  void attempt(() => localNotifications.setBadgeCount(0));
  void attempt(() => localNotifications.cancelAllDisplayed());
  void attempt(() => pushMessages.deleteToken());
  crashReports.setUser(null);
  if (!hasLeftFirebase) await attempt(signOut);
  await attempt(async () => {
    // Others than Facebook's own riders may have let it find their friends. For everybody else it is left alone.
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
