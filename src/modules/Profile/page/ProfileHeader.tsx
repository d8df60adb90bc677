import { ThemedView } from '@/shared/components/themedContainers';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { BioPreview } from '../bio/BioPreview';
import { BikeShowcase } from './BikeShowcase';
import { ClubsSection } from './ClubsSection';
import { Cover } from './Cover';
import { Hero } from './Hero';
import { Previews } from './Previews';
import { Stats } from './Stats';
import { RidingStyles, Skills } from './textLists';

/** Who a rider is: all that stands above their posts. */
export function ProfileHeader({ profileId }: { profileId: string }) {
  const { profile } = useProfile(profileId);
  return (
    <ThemedView>
      <Cover profile={profile.initial ? undefined : profile} />
      <Hero profileId={profileId} />
      <BioPreview profileId={profileId} style={{ marginTop: spacing(1) }} />
      <BikeShowcase profileId={profileId} />
      <Stats profileId={profileId} />
      <RidingStyles profileId={profileId} />
      <Skills profileId={profileId} />
      <ClubsSection profileId={profileId} />
      <Previews profileId={profileId} />
    </ThemedView>
  );
}
