import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { PublishingStatus } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { GalleryItem } from '@/model/records';
import { CacheImage } from '@/shared/components/CacheImage';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useWindowBreadth } from '@/shared/utilities/window';
import { Carousel } from './Carousel';
import { fileNameOf, useMediaGallery, type WithGallery } from './galleryItems';
import { MediaGalleryItem, type Slide } from './MediaGalleryItem';

export type { Slide };

export interface MediaGalleryProps extends WithGallery<Slide> {
  /** The width of every slide. */
  width?: number;
  height?: number;
  /** What the pictures belong to, for the analytics. */
  resourceId?: string;
  resourceType?: string;
  /** Shown when there are no pictures. */
  defaultImage?: number;
  setFeatured?: (item: GalleryItem) => void;
  onEngage?: (type: EngagementTypes) => void;
  disableLightbox?: boolean;
  /** False where something else is in the upper right corner. */
  hasCounter?: boolean;
}

const analytics = Analytics.logEvent(Prefixes.MEDIA_GALLERY);

/** The pictures of a post, a ride or an event, side by side. */
export function MediaGallery({ mediaGallery, localMedia, defaultImage, ...props }: MediaGalleryProps) {
  const breadth = useWindowBreadth();
  const { width = breadth, height = breadth, onEngage, disableLightbox = false, hasCounter = true } = props;
  const { resourceId = '', resourceType = '' } = props;
  const { GALLERY_LIGHTBOX_ENABLED } = useConfig();
  const items = useMediaGallery({ mediaGallery, localMedia });

  const status = mediaGallery?.publishingStatus;
  if (status && status !== PublishingStatus.PUBLISHED && !localMedia?.length) return <Unpublished />;
  if (!items.length && !defaultImage) return <Empty media={mediaGallery?.media ?? []} />;

  return (
    <Carousel
      lazyLoad={2}
      showCounter={hasCounter && items.length > 1}
      showPagination={items.length > 1}
      wrapperStyle={[styles.carousel, { width }]}
      onIndexChanged={(index) => {
        onEngage?.(EngagementTypes.GALLERY_SWIPE);
        analytics.slide_changed().sendWithParameters({ index, resourceId, resourceType });
      }}
      onLastSlideReached={(lastSlide) =>
        analytics.reached_last_slide().sendWithParameters({ lastSlide, resourceId, resourceType })
      }
    >
      {items.map((item) => (
        <MediaGalleryItem
          // The key stays the same when the local file is replaced by its uploaded copy.
          key={fileNameOf(item)}
          item={item}
          width={width}
          height={height}
          resourceId={resourceId}
          resourceType={resourceType}
          setFeatured={props.setFeatured}
          hasLightbox={GALLERY_LIGHTBOX_ENABLED && !disableLightbox}
        />
      ))}
      {!items.length && (
        <Background>
          <CacheImage source={defaultImage} style={{ width, height }} />
        </Background>
      )}
    </Carousel>
  );
}

function Unpublished() {
  useEffect(() => {
    analytics.render_unpublished_error().send();
  }, []);
  return null;
}

function Empty({ media }: { media: readonly GalleryItem[] }) {
  const [text] = useState(() => JSON.stringify(media.map(withoutSignature)));
  useEffect(() => {
    logger.info(`Attempting to render media gallery without any successful medias: ${text}`);
    analytics.render_no_medias_error().send();
  }, [text]);
  return null;
}

/** Without the signature, which would give access to the file. */
const withoutSignature = ({ signedUrl, url, ...item }: GalleryItem) => ({ ...item, url: url?.split('?')[0] });

const Background = styled(View)((theme) => ({ backgroundColor: theme.deepBackground }));
const styles = StyleSheet.create({ carousel: { alignSelf: 'center', marginBottom: spacing(1) } });
