import * as Sharing from 'expo-sharing';
import { Platform, Share } from 'react-native';

/** At least a message or an address. */
export interface SharedThing {
  title?: string;
  message?: string;
  url?: string;
}

export interface Shared {
  /** The application that it went to, by its name on iOS. Empty elsewhere, where the system doesn't tell. */
  readonly target: string;
}

/** Gives nothing when the rider dismisses the sheet. Android can't tell, and always says that it was shared. */
export async function share({ title, message, url }: SharedThing): Promise<Shared | undefined> {
  // Android's sheet takes one text only.
  const content =
    Platform.OS === 'ios' && url
      ? { title, message, url }
      : { title, message: [message, url].filter(Boolean).join(' ') };
  const { action, activityType } = await Share.share(content, { subject: title, dialogTitle: title });
  return action === Share.dismissedAction ? undefined : { target: activityType ?? '' };
}

/** Hands over a file of the device. No system tells what came of it. */
export async function shareFile(uri: string, mimeType: string): Promise<void> {
  await Sharing.shareAsync(uri, { mimeType });
}
