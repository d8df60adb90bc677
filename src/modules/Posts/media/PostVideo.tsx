/*
 * Decides whether a post's single video can be played, and otherwise shows the reason in a box.
 * The checks run in a fixed order: no address, failed upload, pending upload, unsupported layout.
 * Only a video that passes them all reaches `VideoInPost`, together with the layout worked out
 * here.
 */
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { UploadStatus } from '@/model/entities';
import type { LegacyMedia } from '@/model/records';
import { openURL } from '@/platform/links';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { DownloadError } from '@/shared/media/DownloadError';
import { PostMediaPlaceholder, PostMediaPlaceholderMessage } from '@/shared/media/mediaParts';
import { usePaddedWidth } from '@/shared/media/sizes';
import { useWindowBreadth } from '@/shared/utilities/window';
import { useRetryMedia } from '../useRetryMedia';
import { VideoInPost, type VideoInPostProps } from './VideoInPost';
import { getOrientationContingentState } from './videoLayout';

interface PostVideoProps extends Omit<VideoInPostProps, 'uri' | 'layout' | 'needsRotation' | 'thumbnail'> {
  uri: string | null;
  /** The video's file on this device, during the upload. */
  localMediaUrl: string | null;
  media?: LegacyMedia;
}

const texts = 'client.newsFeedTab';

/** The single video of a post, or the reason why it can't be played yet. */
export function PostVideo({ postId, uri, localMediaUrl, media, ...props }: PostVideoProps) {
  // The remote address wins, and the local file serves only until there is one.
  const url = uri || localMediaUrl;
  // Calls hooks, so it has to stay above the early returns.
  const placeholder = usePlaceholderSize();
  if (!url) return null;

  // Without a local file this is null and nothing is drawn, since a retry would have no file to
  // send.
  if (media?.uploadStatus === UploadStatus.failed) {
    return localMediaUrl && <Failed postId={postId} />;
  }
  if (media?.uploadStatus === UploadStatus.pending) {
    return (
      <PostMediaPlaceholder style={placeholder}>
        <PostMediaPlaceholderMessage>{I18n.t(`${texts}.whileVideoProcessing`)}</PostMediaPlaceholderMessage>
        <ThemedActivityIndicator />
      </PostMediaPlaceholder>
    );
  }

  // Without metadata the video counts as not rotated and as needing no rotation by the player.
  const { autoRotationOff = false, rotation = 0 } = media?.meta?.videoAttributes ?? {};
  const layout = getOrientationContingentState(autoRotationOff, rotation, placeholder.width);
  if (!layout.supported) return <Unsupported />;
  // `key={url}` mounts a new `VideoInPost` when the address changes, for example from the local
  // file to the remote one. Progress, sound, errors and the reported events then start afresh.
  return (
    <VideoInPost
      {...props}
      key={url}
      postId={postId}
      uri={url}
      layout={layout}
      needsRotation={autoRotationOff}
      thumbnail={media?.thumbnailKeys?.[0]}
    />
  );
}

function Failed({ postId }: { postId: string }) {
  // The retry function takes the place of a setter in `DownloadError`, so a tap starts the upload
  // again instead of clearing an error flag.
  const message = I18n.t(`${texts}.errors.failedVideoProcessing`);
  return (
    <DownloadError
      errorMessage={message}
      style={usePlaceholderSize()}
      setDownloadError={useRetryMedia(postId)}
    />
  );
}

/** Shown on Android phones that are too old to play the video. */
function Unsupported() {
  // If no page is configured, the message is still shown but can't be pressed.
  const { VIDEO_HELP_URL_ANDROID: page } = configService.unsafeConfig();
  const message = I18n.t(`${texts}.errors.unsupportedAndroidVersion`);
  return (
    <PostMediaPlaceholder style={usePlaceholderSize()}>
      <Touchable
        accessibilityRole="link"
        disabled={!page}
        onPress={() =>
          openURL(page).catch((error) => {
            // Opening the page may fail. The error is caught here so that the promise isn't left
            // rejected, and the rider stays where they are.
            console.warn(error);
            logger.error('An error occurred linking to Android Video');
          })
        }
      >
        <PostMediaPlaceholderMessage>{message}</PostMediaPlaceholderMessage>
      </Touchable>
    </PostMediaPlaceholder>
  );
}

/**
 * A hook in spite of its short form. `as const` keeps `center` a literal type, which styles
 * require.
 */
const usePlaceholderSize = () =>
  ({ width: usePaddedWidth(), height: useWindowBreadth(), alignSelf: 'center' }) as const;
