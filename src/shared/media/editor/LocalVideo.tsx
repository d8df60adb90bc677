/*
 * Lets the rider pick one video, then plays it muted and in a loop. Picked files go out through
 * addMedia, and the video comes back as the item of a later render. That item is checked for a
 * missing address or dimensions and for its size in bytes, and only one that passes gets a player.
 * Without a player an effect ends the loading state; otherwise the player's callbacks do, when it
 * shows the video or fails.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { UploadTypes } from '@/model/entities';
import { crashReports } from '@/platform/crashReports';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { safeRotationNumber } from '@/shared/utilities/numbers';
import { isVideoTooBigForPreview } from '../galleryItems';
import { toLocalMedia } from '../localMedia';
import {
  ICON_BAR_WIDTH,
  IconBarOverlay,
  PostMediaPlaceholder,
  PostMediaPlaceholderMessage,
} from '../mediaParts';
import { VideoPicker } from '../VideoPicker';
import { AddMedia, PickerWrap, RemoveMedia, useMediaSize } from './editorParts';
import type { MediaEditing } from './mediaEditing';
import type { PreviewItem } from './previewItems';

interface PreviewProps extends Pick<MediaEditing, 'removeMediaItem' | 'setMediaLoading'> {
  item: PreviewItem;
  clearMediaEnabled?: boolean;
  handleMediaPreviewError: (message: string) => void;
}

interface Props extends Omit<PreviewProps, 'item'>, Pick<MediaEditing, 'addMedia'> {
  item?: PreviewItem;
}

/** The editor of a single video. */
export function LocalVideo({ item, addMedia, ...preview }: Props) {
  // The key makes React mount a new preview for another video, so its effects run again even when
  // the new item has the same problem.
  if (item) return <Preview key={item.key} item={item} {...preview} />;
  return (
    <PickerWrap>
      <VideoPicker
        setMediaLoading={preview.setMediaLoading}
        videoSetter={(videos) => addMedia(toLocalMedia(videos, UploadTypes.video))}
      >
        {({ onPress }) => (
          <AddMedia
            icon={IconNames.Movie}
            label={I18n.t('client.newsFeedTab.composeScreen.videoPicker.title')}
            onPress={onPress}
          />
        )}
      </VideoPicker>
    </PickerWrap>
  );
}

/** Shown even if the video can't be played, so that the rider can remove it. */
function Preview({ item, clearMediaEnabled, removeMediaItem, ...callbacks }: PreviewProps) {
  const { meta, size = 0 } = item;
  const problem = findProblem(item);
  const isTooBig = isVideoTooBigForPreview(size);

  // A video that is only too big has no failure text, so it ends the loading without an error
  // report.
  const onUnplayable = useEffectEvent((failure?: string) => {
    if (failure) callbacks.handleMediaPreviewError(failure);
    callbacks.setMediaLoading(false);
  });
  // No player is mounted in these cases, so neither onShow nor onError would end the loading.
  useEffect(() => {
    if (problem || isTooBig) onUnplayable(problem);
  }, [problem, isTooBig]);
  const { isLocal } = item;
  const { mime } = meta;
  // Depends on single values because toPreviewItems builds new item objects on each call; with the
  // item itself as a dependency, a mere render could add another breadcrumb.
  useEffect(() => {
    if (!isLocal) return;
    const data = { contentType: mime, size };
    crashReports.addBreadcrumb({ message: 'Loading local media into a media preview', data });
  }, [isLocal, mime, size]);

  return (
    <View style={{ overflow: 'hidden' }}>
      {problem || isTooBig ? (
        <Placeholder>
          {problem ? (
            <Icon name={IconNames.Movie} size={80} />
          ) : (
            <PostMediaPlaceholderMessage>
              {I18n.t('client.newsFeedTab.composeScreen.videoPreviewTooLarge.message')}
            </PostMediaPlaceholderMessage>
          )}
        </Placeholder>
      ) : (
        <Player item={item} {...callbacks} />
      )}
      {clearMediaEnabled && (
        <IconBarOverlay>
          <RemoveMedia onPress={() => removeMediaItem(item)} />
        </IconBarOverlay>
      )}
    </View>
  );
}

/** As high as its strip of buttons, which doesn't cover the text. */
const Placeholder = styled(PostMediaPlaceholder)({
  aspectRatio: 1,
  marginBottom: 0,
  paddingHorizontal: ICON_BAR_WIDTH + spacing(1),
});

/**
 * A width or height of 0 counts as missing too. The address is checked first, so an item that
 * lacks both reports only 'Source missing'.
 */
function findProblem({ uri, meta: { width, height } }: PreviewItem): string | undefined {
  if (!uri) return 'Source missing';
  return width && height ? undefined : 'Dimensions missing';
}

function Player({ item: { uri, meta }, ...callbacks }: Omit<PreviewProps, 'removeMediaItem'>) {
  // The zeros only satisfy the types: Preview mounts the player after findProblem has seen both
  // lengths.
  const size = useMediaSize({ width: meta.width ?? 0, height: meta.height ?? 0 });
  const rotate = `${safeRotationNumber(meta.videoAttributes?.rotation)}deg`;
  return (
    <VideoPlayer
      uri={uri}
      isPlaying
      isMuted
      isRepeating
      onShow={() => callbacks.setMediaLoading(false)}
      onError={({ message }) => {
        callbacks.handleMediaPreviewError(message);
        callbacks.setMediaLoading(false);
      }}
      style={{ ...size, transform: [{ rotate }] }}
    />
  );
}
