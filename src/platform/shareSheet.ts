import { Platform, Share } from 'react-native';

/** Needs at least a message or a URL. */
interface ShareContent {
  title?: string;
  message?: string;
  url?: string;
}

interface ShareResult {
  /** The id of the chosen application on iOS; empty on other systems, which don't report it. */
  readonly target: string;
}

/**
 * Opens the system's share sheet. Resolves with undefined when the rider dismisses it. Android doesn't report
 * that and always counts as shared.
 */
export async function share({ title, message, url }: ShareContent): Promise<ShareResult | undefined> {
  // Android's share sheet accepts only one text.
  const content =
    Platform.OS === 'ios' && url
      ? { title, message, url }
      : { title, message: [message, url].filter(Boolean).join(' ') };
  const { action, activityType } = await Share.share(content, {
    subject: title,
    dialogTitle: title,
    // After "Print" is cancelled, React Native reports no result: its promise would never settle.
    excludedActivityTypes: ['com.apple.UIKit.activity.Print'],
  });
  return action === Share.dismissedAction ? undefined : { target: activityType ?? '' };
}
