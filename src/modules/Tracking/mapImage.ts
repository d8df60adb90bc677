import { useConfig } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import { I18n } from '@/localization';
import { MediaStatus, PublishingStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { MediaGallery, Post, RidePostData } from '@/model/records';
import { deployment } from '@/platform/deployment';
import { getGalleryItemImage, useMediaGallery } from '@/shared/media/galleryItems';
import type { Slide } from '@/shared/media/MediaGallery';
import { useIsDarkMode } from '@/shared/theme/ThemeProvider';

interface Size {
  /** In points. */
  readonly width: number;
  readonly height: number;
}

/**
 * The address of a map with a ride's route, in the rider's theme and the displayed size. `snapshot` is the address of
 * the picture that was made at the end of the ride. It contains the route.
 */
function useMapUri(snapshot: string | undefined, { width, height }: Size): string | null {
  const { MAP_LIGHT_THEME_STYLE_ID, MAP_DARK_THEME_STYLE_ID } = useConfig();
  const style = useIsDarkMode() ? MAP_DARK_THEME_STYLE_ID : MAP_LIGHT_THEME_STYLE_ID;
  // …/static/<route>/auto/<size>
  const route = snapshot?.split('/').at(-3);
  if (!route) return null;
  const size = `${Math.round(width)}x${Math.round(height)}@2x`;
  const query = `access_token=${configService.buildConfig.MAPBOX_TOKEN}&attribution=false&logo=false`;
  return `${deployment.hosts.mapbox}/styles/v1/${style}/static/${route}/auto/${size}?${query}`;
}

/** The map as an item of the ride's gallery. Only a featured photo comes before it. */
export function useMapGalleryItem(
  snapshot: string | undefined,
  size: Size,
  onPress?: Slide['onPress'],
): Slide | null {
  const url = useMapUri(snapshot, size);
  if (!url) return null;
  return {
    key: 'injected-map',
    url,
    sort: -1,
    type: UploadTypes.image,
    uploadStatus: UploadStatus.succeeded,
    approvalStatus: MediaStatus.succeeded,
    isNonEditable: true,
    onPress,
    label: I18n.t('client.activities.activityDetails.contextMenu.viewOnMap'),
  };
}

/** The ride's gallery including its map. Empty without a map. */
export function useRideGallery(
  { mediaGallery, data }: Pick<Post, 'mediaGallery' | 'data'>,
  width: number,
  onPressMap: () => void,
): (MediaGallery & { readonly media: readonly Slide[] }) | undefined {
  const map = useMapGalleryItem((data as RidePostData).snapshot, { width, height: width }, onPressMap);
  if (!map) return undefined;
  const media = [...(mediaGallery?.media ?? []), map];
  return { ...mediaGallery, media, publishingStatus: PublishingStatus.PUBLISHED };
}

/** The ride's cover: the photo that the rider has featured, or else the map. */
export function useFeaturedActivityImage(
  { mediaGallery, data }: Pick<Post, 'mediaGallery' | 'data'>,
  size: Size,
): string {
  const map = useMapUri((data as RidePostData).snapshot, size);
  const photo = useMediaGallery({ mediaGallery }).find(({ featured }) => featured);
  return (photo ? getGalleryItemImage(photo) : map) ?? '';
}
