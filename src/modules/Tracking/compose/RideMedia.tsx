import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { CacheImage } from '@/shared/components/CacheImage';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import { mapFeatured } from '@/shared/media/galleryItems';
import { styled } from '@/shared/theme/styled';
import { useWindowBreadth } from '@/shared/utilities/window';
import { useMapGalleryItem } from '../mapImage';
import type { RideForm } from './rideForm';

interface Props extends Pick<RideForm, 'media' | 'localMedia'> {
  snapshot: string;
  onChange: (changes: Partial<RideForm>) => void;
  onLoading: (isLoading: boolean) => void;
}

/** The ride's map, and its photos where riders can add some. */
export function RideMedia({ snapshot, media, localMedia, onChange, onLoading }: Props) {
  const { RIDE_TRACKING_MEDIA_GALLERY_ENABLED, POST_MAX_MEDIA_ITEMS } = useConfig();
  const width = useWindowBreadth();
  const size = { width, height: width };
  const map = useMapGalleryItem(snapshot, size);
  if (!RIDE_TRACKING_MEDIA_GALLERY_ENABLED)
    return (
      map && (
        <MapBackground>
          <CacheImage isFading source={{ uri: map.url ?? '' }} style={size} />
        </MapBackground>
      )
    );
  return (
    <MediaPreviewDefaults
      // The map is drawn as the first photo, but can't be removed and is not part of the form.
      mediaGallery={map ? [map, ...media] : media}
      localMedia={localMedia}
      onRemoveMedia={({ key }) => onChange({ media: media.filter((item) => item.key !== key) })}
      onLocalMediaChange={(files) => onChange({ localMedia: files })}
      onMediaLoading={onLoading}
      setFeatured={(item) =>
        onChange({ media: media.map(mapFeatured(item)), localMedia: localMedia.map(mapFeatured(item)) })
      }
      maxItems={POST_MAX_MEDIA_ITEMS + (map ? 1 : 0)}
      initialIndex={1}
    />
  );
}

/** Visible while the map is loading, and without a connection. */
const MapBackground = styled(View)((theme) => ({ alignSelf: 'center', backgroundColor: theme.background }));
