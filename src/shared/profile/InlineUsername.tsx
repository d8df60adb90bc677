import type { AccessibilityProps } from 'react-native';
import { I18n } from '@/localization';
import { openedByReturn } from '@/platform/returnKey';
import { Title5 } from '@/shared/typography';
import { truncate } from '@/shared/utilities/names';
import { useNavigateToProfile } from './useNavigateToProfile';

interface InlineUsernameProps {
  username?: string;
  profileId: string;
  characterTruncate?: number;
}

/** A rider's name within a text, followed by a space. Opens their profile. */
export function InlineUsername({ username, profileId, characterTruncate = 14 }: InlineUsernameProps) {
  const open = useNavigateToProfile(profileId);
  if (!username) return null;
  return (
    <>
      <Title5 accessibilityRole="link" accessibilityLabel={username} onPress={open} {...openedByReturn(open)}>
        {truncate(username, characterTruncate)}
      </Title5>
      {BLANK}
    </>
  );
}

/**
 * Props for a touchable around a rider's name. On iPhones a touchable hides what is inside of it from VoiceOver, which
 * offers the rider's profile as an action of the touchable instead.
 */
export function useProfileAction(profileId: string | undefined): AccessibilityProps {
  const open = useNavigateToProfile(profileId ?? '');
  if (!profileId) return {};
  const label = I18n.t('client.newUsers.userCard.viewProfile');
  return { accessibilityActions: [{ name: 'profile', label }], onAccessibilityAction: open };
}

/** Separate from the name: inside it, screen readers would join the name and the next word. */
const BLANK = ' ';
