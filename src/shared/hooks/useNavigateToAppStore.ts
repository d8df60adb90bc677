import { openURL } from '@/platform/links';
import { getLinkToNativeAppStore } from '@/shared/utilities/links';

/** Gives what opens the application's own page in the phone's store. It fails where there is none. */
export const useNavigateToAppStore = () => navigate;

async function navigate(): Promise<void> {
  const link = getLinkToNativeAppStore();
  if (!link) throw new Error('Unable to retrieve a valid app store link');
  await openURL(link);
}
