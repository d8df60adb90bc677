import { Platform } from 'react-native';
import { deployment } from '@/platform/deployment';
import { deviceInfo } from '@/platform/deviceInfo';

// Addresses and numbers are user input: encode them, so that they can't add parameters to the link.

/** Opens a new mail. */
export const getCrossPlatformEmailLink = (to: string, subject: string, body: string): string =>
  `mailto:${encodeURIComponent(to).replace('%40', '@')}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;

/** Opens a new text message. */
export const getCrossPlatformSMSLink = (number: string, body: string): string =>
  `sms:${toDialableNumber(number)}${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(body)}`;

/** Leaves out an extension, which text messages can't reach: "555-1234 ext. 89" becomes "5551234". */
function toDialableNumber(number: string): string {
  const [line = ''] = number.split(/[,;#x]/i);
  // The last four bits of Arabic and Persian digits are the numbers 0 to 9.
  const latin = line.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => `${digit.charCodeAt(0) % 16}`);
  return latin.replace(/[^+\d]/g, '');
}

/** Opens the application's own page in the phone's store. There is none in the browser. */
export function getLinkToNativeAppStore(): string | undefined {
  const { APP_STORE_ID } = deployment.settings;
  if (Platform.OS === 'android') return `market://details?id=${deviceInfo.bundleId}`;
  if (Platform.OS === 'ios' && APP_STORE_ID) {
    return `itms-apps://apps.apple.com/us/app/apple-store/id${APP_STORE_ID}?mt=8`;
  }
  return undefined;
}
