import { Title5 } from '@/shared/typography';
import { truncate } from '@/shared/utilities/names';
import { useNavigateToProfile } from './useNavigateToProfile';

interface InlineUsernameProps {
  username?: string;
  profileId: string;
  characterTruncate?: number;
}

/** A rider's name within a text, and the blank after it. It opens their profile. */
export function InlineUsername({ username, profileId, characterTruncate = 14 }: InlineUsernameProps) {
  const open = useNavigateToProfile(profileId);
  if (!username) return null;
  return (
    <>
      <Title5 accessibilityRole="link" accessibilityLabel={username} onPress={open}>
        {truncate(username, characterTruncate)}
      </Title5>
      {BLANK}
    </>
  );
}

/** Not in the name itself: screen readers would run it into the next word. */
const BLANK = ' ';
