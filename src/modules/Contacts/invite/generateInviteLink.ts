import { I18n } from '@/localization';
import { deployment } from '@/platform/deployment';
import { dynamicLinks } from '@/shared/dynamicLinks/dynamicLinks';

/** Where an invitation was sent from. */
export type ReferralContext = 'invite-screen' | 'invite-email' | 'invite-sms';

/** Creates an invitation link. It contains the id of the rider who sends it. */
export function generateInviteLink(profileId: string, context: ReferralContext): Promise<string> {
  const picture = deployment.settings.INVITE_PICTURE_URL;
  return dynamicLinks.createLinkTo().invite(profileId, context, {
    $og_title: I18n.t('client.referrals.shareLink.ogTitle'),
    $og_description: I18n.t('client.referrals.shareLink.ogDesc'),
    ...(picture && { $og_image_url: picture }),
  });
}
