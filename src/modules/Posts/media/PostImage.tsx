import { useRef, useState } from 'react';
import { Dimensions, View } from 'react-native';
import { I18n } from '@/localization';
import { UploadStatus } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { MediaMeta } from '@/model/records';
import type { Size } from '@/platform/panZoomGeometry';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { DownloadError } from '@/shared/media/DownloadError';
import { Lightbox } from '@/shared/media/Lightbox';
import { LoadingCover } from '@/shared/media/LoadingCover';
import { PendingMediaOverlay } from '@/shared/media/mediaParts';
import { scaleImageHeight, usePaddedWidth } from '@/shared/media/sizes';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useWindowBreadth } from '@/shared/utilities/window';

interface PostImageProps {
  uri: string | null;
  /** The picture's file on this device, during the upload. */
  localMediaUrl: string | null;
  media: {
    readonly type?: string;
    readonly uploadStatus?: UploadStatus;
    readonly caption?: string;
    readonly meta?: MediaMeta;
  };
  onEngage: (type: EngagementTypes) => void;
}

/**
 * By address: the height of a picture without a recorded size, relative to the window's breadth, so that it has the
 * same height when its row is mounted again.
 */
const ratios = new Map<string, number>();
/**
 * A picture that loads within this time may still change the layout: the rider has not begun to read. In milliseconds.
 */
const EARLY_MS = 400;

/** The one picture of a post. */
export function PostImage({ uri, localMediaUrl, media, onEngage }: PostImageProps) {
  const url = media.type ? localMediaUrl || uri : uri || localMediaUrl;
  const frame = useRef<View>(null);
  const breadth = useWindowBreadth();
  const width = usePaddedWidth();
  const [knownRatio, setRatio] = useState(() => ratioOf(media.meta) ?? ratios.get(url ?? ''));
  const [mountedAt] = useState(() => Date.now());
  const [hasFailed, setHasFailed] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  if (!url) return null;

  const size = { width, height: knownRatio ? knownRatio * breadth : width };
  if (hasFailed) return <DownloadError style={size} setDownloadError={setHasFailed} />;

  function measure(picture: Size) {
    setIsLoading(false);
    if (knownRatio || !url) return;
    frame.current?.measureInWindow((_, top) => {
      const isUnnoticed = Date.now() - mountedAt < EARLY_MS || top > Dimensions.get('window').height;
      // A later change of height would move what the rider reads below the picture.
      const newRatio = isUnnoticed
        ? scaleImageHeight(picture.width, picture.height, 1)
        : size.height / breadth;
      ratios.set(url, newRatio);
      setRatio(newRatio);
    });
  }

  const label = media.caption || I18n.t('client.components.media.picture');
  return (
    <PostImageContainer ref={frame} style={size}>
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
          keepsPrevious
          source={{ uri: url }}
          style={size}
          onLoad={measure}
          onError={() => {
            setHasFailed(true);
            setIsLoading(true);
          }}
        />
      </Touchable>
      {isLoading && <LoadingCover />}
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
    </PostImageContainer>
  );
}

const ratioOf = ({ originalWidth, originalHeight }: MediaMeta = {}): number | undefined =>
  originalWidth && originalHeight ? scaleImageHeight(originalWidth, originalHeight, 1) : undefined;

const PostImageContainer = styled(View)((theme) => ({
  alignSelf: 'center',
  marginBottom: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.flatInput,
}));
