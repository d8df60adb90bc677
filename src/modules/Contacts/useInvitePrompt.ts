import { useNavigation } from '@react-navigation/native';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { SignedInRoutes } from '@/model/routes';
import { afterFirstContent } from '@/platform/firstContent';
import { keyValueStore } from '@/platform/keyValueStore';

const STORAGE_KEY = 'invite:prompt_last_seen';

/**
 * Returns a function that asks the rider to invite friends: once on each device, and only if the configuration allows
 * it.
 */
export function useInvitePrompt(): () => Promise<void> {
  const { INVITE_PROMPT_ENABLED } = useConfig();
  const navigation = useNavigation();
  return async () => {
    if (!INVITE_PROMPT_ENABLED) return;
    try {
      if (await keyValueStore.get(STORAGE_KEY)) return;
      await afterFirstContent();
      // Not now if another screen has opened meanwhile, as the prompt would cover it.
      if (!navigation.isFocused()) return;
      navigation.navigate(SignedInRoutes.Invite, { origin: 'invite-prompt' });
      await keyValueStore.set(STORAGE_KEY, String(Date.now()));
    } catch (error) {
      logger.tag('referrals').error(error);
    }
  };
}
