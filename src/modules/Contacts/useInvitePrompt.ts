import { useNavigation } from '@react-navigation/native';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { SignedInRoutes } from '@/model/routes';
import { afterFirstContent } from '@/platform/firstContent';
import { keyValueStore } from '@/platform/keyValueStore';

const LAST_SEEN = 'invite:prompt_last_seen';

/** Gives what asks the rider to invite friends, once on each device and only where that is turned on. */
export function useInvitePrompt(): () => Promise<void> {
  const { INVITE_PROMPT_ENABLED } = useConfig();
  const navigation = useNavigation();
  return async () => {
    if (!INVITE_PROMPT_ENABLED) return;
    try {
      if (await keyValueStore.get(LAST_SEEN)) return;
      await afterFirstContent();
      // It would cover what the rider has opened meanwhile, or a link for them: another time, then.
      if (!navigation.isFocused()) return;
      navigation.navigate(SignedInRoutes.Invite, { origin: 'invite-prompt' });
      await keyValueStore.set(LAST_SEEN, String(Date.now()));
    } catch (error) {
      logger.tag('referrals').error(error);
    }
  };
}
