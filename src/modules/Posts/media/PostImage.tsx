import { useRef, useState } from 'react';
import { Dimensions, View } from 'react-native';
import { I18n } from '@/localization';
import { UploadStatus } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { MediaMeta } from '@/model/records';
import type { Size } from '@/platform/panZoomRoom';
import { CacheImage } from '@/shared/components/CacheImage';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { DownloadError } from '@/shared/media/DownloadError';
import { Lightbox } from '@/shared/media/Lightbox';
import { PendingMediaOverlay, PostLoadingOverlay } from '@/shared/media/mediaParts';
import { PADDED_WIDTH, scaleImageHeight } from '@/shared/media/sizes';
import { useSlowness } from '@/shared/media/useSlowness';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface PostImageProps {
  uri: string | null;
  /** The same picture on this device, while it is on its way to the server. */
  localMediaUrl: string | null;
  media: {
    readonly type?: string;
    readonly uploadStatus?: UploadStatus;
    readonly caption?: string;
    readonly meta?: MediaMeta;
  };
  isInView: boolean;
  onEngage: (type: EngagementTypes) => void;
}

interface Place {
  readonly height: number;
  /** Otherwise the picture has another shape, and lies in its place whole. */
  readonly isFilled: boolean;
}

/** By address: the places of pictures whose record tells no size, so that they are the same when they come back. */
const places = new Map<string, Place>();

/** The one picture of a post. */
export function PostImage({ uri, localMediaUrl, media, isInView, onEngage }: PostImageProps) {
  const url = media.type ? localMediaUrl || uri : uri || localMediaUrl;
  const box = useRef<View>(null);
  const [known, setPlace] = useState(() => findPlace(media.meta) ?? places.get(url ?? ''));
  const place = known ?? { height: PADDED_WIDTH, isFilled: false };
  const [hasFailed, setHasFailed] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [isSlow, endWait] = useSlowness(isInView);
  if (!url) return null;

  const size = { width: PADDED_WIDTH, height: place.height };
  if (hasFailed) return <DownloadError style={size} setDownloadError={setHasFailed} />;

  function measure({ width, height }: Size) {
    endWait();
    if (known || !url) return;
    box.current?.measureInWindow((_, top) => {
      // What the rider sees below it must not move: there the picture makes do with the room it has.
      const isBelow = top > Dimensions.get('window').height;
      const next = isBelow ? { height: scaleImageHeight(width, height)[1], isFilled: true } : place;
      places.set(url, next);
      setPlace(next);
    });
  }

  const label = media.caption || I18n.t('client.components.media.picture');
  return (
    <Ground ref={box} style={size}>
      <Touchable
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={() => {
          setIsOpen(true);
          onEngage(EngagementTypes.POST_LIGHTBOX);
        }}
      >
        <CacheImage
          isFading
          source={{ uri: url }}
          contentFit={place.isFilled ? 'cover' : 'contain'}
          style={size}
          onLoad={measure}
          onError={() => {
            endWait();
            setHasFailed(true);
          }}
        />
      </Touchable>
      {isSlow && (
        <Waiting>
          <ThemedActivityIndicator />
        </Waiting>
      )}
      {media.uploadStatus === UploadStatus.pending && <PendingMediaOverlay pointerEvents="none" />}
      {isOpen && (
        <Lightbox
          visible
          url={url}
          label={label}
          imageWidth={size.width}
          imageHeight={size.height}
          toggleLightbox={() => setIsOpen(false)}
        />
      )}
    </Ground>
  );
}

function findPlace({ originalWidth, originalHeight }: MediaMeta = {}): Place | undefined {
  if (!originalWidth || !originalHeight) return;
  return { height: scaleImageHeight(originalWidth, originalHeight)[1], isFilled: true };
}

const Ground = styled(View)((theme) => ({
  alignSelf: 'center',
  marginBottom: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.flatInput,
}));
const Waiting = styled(PostLoadingOverlay)({ pointerEvents: 'none' });
