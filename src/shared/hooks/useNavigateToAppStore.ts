import { openURL } from '@/platform/links';
import { getLinkToNativeAppStore } from '@/shared/utilities/links';

/** Returns a function that opens the application's page in the phone's store. It rejects where there is none. */
export const useNavigateToAppStore = () => navigate;

async function navigate(): Promise<void> {
  const link = getLinkToNativeAppStore();
  if (!link) throw new Error('Unable to retrieve a valid app store link');
  await openURL(link);
}
