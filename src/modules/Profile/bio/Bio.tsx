import { ScrollView } from 'react-native';
import { I18n } from '@/localization';
import type { GalleryItem, Profile } from '@/model/records';
import type { Size } from '@/platform/panZoomGeometry';
import { CacheImage } from '@/shared/components/CacheImage';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { getGalleryItemUrl } from '@/shared/media/galleryItems';
import { Box } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { RichText } from '@/shared/richText/RichText';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';
import { Disabled } from '../page/Disabled';
import { useDisabledReason } from '../page/useDisabledReason';
import { useFetchProfile } from '../page/useFetchProfile';
import { useProfileError } from '../page/useProfileError';
import { BioHeading } from './BioHeading';
import { DefaultSourceImage } from './DefaultSourceImage';
import { ProfileCarousel, type ProfileSlide, useSlideSize } from './ProfileCarousel';

/** Another rider's photos and full bio. */
export function Bio({ profileId }: { profileId: string }) {
  const { profile } = useProfile(profileId, true);
  const { textHighContrast } = useTheme();
  const disabledReason = useDisabledReason(profileId);
  const error = useProfileError(profileId);
  const reload = useFetchProfile(profileId);
  const photoSize = useSlideSize();
  if (disabledReason) return <Disabled reason={disabledReason} profileId={profileId} />;
  if (error)
    return (
      <ThemedBackground>
        <ResponseError error={error} onReload={reload} />
      </ThemedBackground>
    );
  return (
    <Page>
      <ProfileCarousel items={photosOf(profile, photoSize)} initialIndex={0} style={photosMargin} />
      <BioHeading profileId={profileId} />
      {profile.bio ? (
        <Box>
          <Body mb={0} style={{ color: textHighContrast }}>
            <RichText text={profile.bio} isThemed={false} />
          </Body>
        </Box>
      ) : null}
    </Page>
  );
}

function photosOf({ mediaGallery, avatarUrl }: Profile, size: Size): readonly ProfileSlide[] {
  const label = I18n.t('client.components.media.picture');
  const toSlide = (item: GalleryItem): ProfileSlide => ({
    key: item.key,
    content: (
      <CacheImage
        isFading
        source={{ uri: getGalleryItemUrl(item) }}
        contentFit="contain"
        accessibilityLabel={label}
        style={size}
      />
    ),
  });
  const photos = (mediaGallery?.media ?? []).filter(getGalleryItemUrl).map(toSlide);
  if (photos.length > 0 || !avatarUrl) return photos.reverse();
  const avatar = (
    <DefaultSourceImage
      defaultSource={require('../../../../assets/brumo-avatar.svg')}
      contentFit="contain"
      source={{ uri: avatarUrl }}
      accessibilityLabel={label}
      style={size}
    />
  );
  return [{ key: 'avatar', content: avatar }];
}

const Page = styled(ScrollView)((theme) => ({ flex: 1, backgroundColor: theme.deepBackground }));
const photosMargin = { marginTop: spacing(4), marginBottom: 0 };
