import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { GalleryItem } from '@/model/records';
import { innerFocusRing } from '@/platform/innerFocusRing';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { DownloadError } from './DownloadError';
import { Feature } from './Feature';
import type { ShownItem } from './galleryItems';
import { Lightbox } from './Lightbox';
import { LoadingCover } from './LoadingCover';
import { IconBarOverlay, PendingMediaOverlay } from './mediaParts';

/** A picture may have its own action, which `label` describes. */
export type Slide = GalleryItem & {
  readonly onPress?: (item: GalleryItem) => void;
  readonly label?: string;
};

interface MediaGalleryItemProps {
  item: ShownItem<Slide>;
  width: number;
  height: number;
  resourceId: string;
  resourceType: string;
  setFeatured?: (item: GalleryItem) => void;
  hasLightbox: boolean;
}

const analytics = Analytics.logEvent(Prefixes.MEDIA_GALLERY);

/** One picture of a gallery. */
export function MediaGalleryItem({ item, width, height, setFeatured, ...props }: MediaGalleryItemProps) {
  const { resourceId, resourceType, hasLightbox } = props;
  const { key, sort, type, url, path, caption, onPress } = item;
  const [hasFailed, setHasFailed] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  /** The key of the picture whose loading was logged: when its signed address is renewed, it loads again. */
  const loggedKey = useRef<string>(undefined);
  const details = { key, sort, type, eventResourceId: resourceId, eventResourceType: resourceType };

  if (hasFailed || !url) {
    const retry = () => {
      logger.log(`retry loading media item: ${key}`);
      analytics.retry_failed_image_load().sendWithParameters(details);
      setHasFailed(false);
    };
    return <DownloadError style={{ width, height: height - spacing(1) }} setDownloadError={retry} />;
  }

  const size = { width, height };
  const press = onPress
    ? () => onPress(item as GalleryItem)
    : hasLightbox
      ? () => setIsOpen(true)
      : undefined;
  const label = item.label || caption || I18n.t('client.components.media.picture');
  const picture = (
    <CacheImage
      keepsPrevious
      source={{ uri: url }}
      accessibilityLabel={press ? undefined : label}
      style={press ? [size, innerFocusRing.content] : size}
      onLoad={() => {
        setIsLoading(false);
        if (loggedKey.current === key) return;
        loggedKey.current = key;
        analytics.loaded().sendWithParameters({ resourceId, resourceType });
      }}
      onError={() => {
        analytics.fail_image_load().sendWithParameters(details);
        setHasFailed(true);
        setIsLoading(true);
      }}
    />
  );
  return (
    <Background style={size}>
      {press ? (
        <Touchable
          activeOpacity={1}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={press}
          style={innerFocusRing.button}
        >
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      {isLoading && <LoadingCover isTransparent />}
      {path && <PendingMediaOverlay />}
      {setFeatured && !item.isNonEditable && !path && (
        <Tools>
          <Feature featured={item.featured} setFeatured={() => setFeatured(item as GalleryItem)} />
        </Tools>
      )}
      {isOpen && (
        <Lightbox
          visible
          url={url}
          label={caption}
          imageWidth={width}
          imageHeight={height}
          toggleLightbox={() => setIsOpen(false)}
        />
      )}
    </Background>
  );
}

const Background = styled(View)((theme) => ({ overflow: 'hidden', backgroundColor: theme.deepBackground }));
/** Below the carousel's counter. */
const Tools = styled(IconBarOverlay)({ paddingTop: spacing(5) });
