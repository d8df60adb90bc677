/*
 * Stacks the parts of a profile and fills them in as the data arrives. Cover, hero and name are
 * rendered from the start, while the sections below them need the loaded profile and otherwise
 * give way to an error with a reload button, or to placeholders. The sections receive just the id
 * and read the profile themselves, so they must not be rendered before it is loaded.
 */
import { View } from 'react-native';
import { ResponseError } from '@/shared/components/ResponseError';
import { loadingText } from '@/shared/components/spinners';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BioPreview } from '../bio/BioPreview';
import { useSlideSize } from '../bio/ProfileCarousel';
import { BikeShowcase } from './BikeShowcase';
import { ClubsSection } from './ClubsSection';
import { Cover } from './Cover';
import { Hero } from './Hero';
import { Previews } from './Previews';
import { Stats } from './Stats';
import { RidingStyles, Skills } from './textLists';
import { useFetchProfile } from './useFetchProfile';

export interface ProfileHeaderProps {
  profileId: string;
  /** The error that has prevented loading the profile, once it should be shown. */
  error?: unknown;
}

/** Everything above the posts of a profile. Name and avatar may be known before the rest is loaded. */
export function ProfileHeader({ profileId, error }: ProfileHeaderProps) {
  const { profile } = useProfile(profileId);
  // Being loaded takes precedence over `error`: if a later refetch fails, the sections stay. A
  // profile that only has a username, say from a feed, is still `initial`, so it shows the name
  // above the placeholders.
  const isLoaded = !profile.initial;
  const reload = useFetchProfile(profileId);
  return (
    <View>
      <Cover profile={isLoaded ? profile : undefined} />
      <Hero profileId={profileId} />
      <Name>
        {isLoaded || profile.username ? (
          <BioPreview profileId={profileId} />
        ) : (
          <Line style={{ width: '50%' }} />
        )}
      </Name>
      {isLoaded ? (
        <>
          <BikeShowcase profileId={profileId} />
          <Stats profileId={profileId} />
          <RidingStyles profileId={profileId} />
          <Skills profileId={profileId} />
          <ClubsSection profileId={profileId} />
          <Previews profileId={profileId} />
        </>
      ) : error ? (
        <ResponseError error={error} onReload={reload} />
      ) : (
        <Placeholders />
      )}
    </View>
  );
}

/** Placeholders for the bio and the garage. */
const Placeholders = () => (
  <View accessible role="progressbar" aria-label={loadingText()}>
    <Bio>
      <Line style={{ width: '90%' }} />
      <Line style={{ width: '60%' }} />
    </Bio>
    <Bike style={useSlideSize()} />
  </View>
);

/**
 * The minimum height reserves room for the name, so that the parts below hardly move when it
 * replaces the line.
 */
const Name = styled(View)({ minHeight: spacing(5), marginTop: spacing(1) });
const Shape = styled(View)((theme) => ({ backgroundColor: withAlpha(theme.textFaint, 60) }));
/**
 * Has no width of its own: each use sets one, to look like text of varying length.
 */
const Line = styled(Shape)({ alignSelf: 'center', height: spacing(1.25), borderRadius: spacing(0.5) });
const Bio = styled(View)({ gap: spacing(1), padding: spacing(4) });
/**
 * Gets its size from `useSlideSize`, so the placeholder follows the dimensions of the carousel's
 * slides.
 */
const Bike = styled(Shape)({ alignSelf: 'center', marginBottom: spacing(4) });
