import * as Sharing from 'expo-sharing';
import { Platform, Share } from 'react-native';

/** At least a message or an address. */
export interface SharedThing {
  title?: string;
  message?: string;
  url?: string;
}

/** Android can't tell whether the rider chose something, and always says 'shared'. */
export type ShareResult = 'shared' | 'dismissed';

export async function share({ title, message, url }: SharedThing): Promise<ShareResult> {
  // Android's sheet takes one text only.
  const content =
    Platform.OS === 'ios' && url
      ? { title, message, url }
      : { title, message: [message, url].filter(Boolean).join(' ') };
  const { action } = await Share.share(content, { subject: title, dialogTitle: title });
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}

/** Hands over a file of the device. No system tells what came of it. */
export async function shareFile(uri: string, mimeType: string): Promise<void> {
  await Sharing.shareAsync(uri, { mimeType });
}
