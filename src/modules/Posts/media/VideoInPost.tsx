/*
 * Plays one video inside a post and draws the buttons over it. The autoplay setting, the
 * visibility and the rider's last tap together give a wish to play, and `useExclusivePlayback`
 * decides whether this video gets its turn. The player is mounted only around the time it is
 * needed, so the sound, the errors and the position are kept outside it, in state and refs. Its
 * progress reports feed the analytics and also the position where a newly mounted player
 * continues.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { EngagementTypes } from '@/model/feeds';
import { crashReports } from '@/platform/crashReports';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { useIsCovered } from '@/platform/modals/ModalStage';
import { type VideoCommands, VideoPlayer } from '@/platform/VideoPlayer';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { useExitDelay } from '@/shared/hooks/useExitDelay';
import { Icon } from '@/shared/icons/Icon';
import { DownloadError } from '@/shared/media/DownloadError';
import { LoadingCover } from '@/shared/media/LoadingCover';
import { CircleOverlayButton } from '@/shared/media/mediaParts';
import { usePaddedWidth } from '@/shared/media/sizes';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useAppStore } from '@/store/hooks';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import { useIsPostOnScreen } from '../postsOnScreen';
import { MediaAutoplayBehaviour, videoUrl } from './mediaOfPost';
import { useExclusivePlayback } from './useExclusivePlayback';
import type { getOrientationContingentState } from './videoLayout';

export interface VideoInPostProps {
  postId: string;
  uri: string;
  layout: ReturnType<typeof getOrientationContingentState>;
  /** The player has to rotate the video, since the server has not. */
  needsRotation: boolean;
  /** The key of the video's poster. */
  thumbnail?: string;
  /**
   * `ON` plays wherever the list is seen, `IN_VIEWPORT` also needs `inViewport`. Any other value
   * leaves the start to the rider.
   */
  mediaAutoplay?: MediaAutoplayBehaviour | false;
  inViewport: boolean;
  /** Whether the rider sees the list that contains the post. Defaults to `true`. */
  active?: boolean;
  onEngage: (type: EngagementTypes) => void;
}

/** Players take much memory, so they are unmounted this long after the video has left the screen. In milliseconds. */
const PLAYER_STAYS_MS = 5_000;

/**
 * Puts the video prefix before each event's name, as in `video_replay`.
 */
const analytics = Analytics.logEvent(Prefixes.VIDEO);

/**
 * A video player with the application's own buttons. It plays and pauses automatically if the rider's settings allow
 * that.
 */
export function VideoInPost({
  postId,
  uri,
  layout,
  needsRotation,
  thumbnail,
  inViewport,
  onEngage,
  ...props
}: VideoInPostProps) {
  const { mediaAutoplay, active = true } = props;
  const width = usePaddedWidth();
  const isFocused = useIsFocused();
  const isCovered = useIsCovered();
  const store = useAppStore();
  // Null while no player is mounted, so commands are sent with `?.`.
  const player = useRef<VideoCommands>(null);
  const [hasEnded, setHasEnded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  // Read once from the store without subscribing, so a later change of the setting doesn't alter
  // the sound of a mounted video.
  const [isMuted, setIsMuted] = useState(() => store.getState().settings.muteVideo);
  /** Whether the player shows a frame of the video, which replaces the poster. */
  const [hasFrame, setHasFrame] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  const watchAnalytics = useWatchAnalytics(onEngage);

  // The rider's tap overrides autoplay until one of these values changes.
  const isOnScreen = isFocused && !isCovered && active;
  // Joined into a string so that equal values compare as equal in the next render. If a rider
  // pauses a video and scrolls it out of the viewport, `inViewport` changes the string, and
  // autoplay decides again.
  const conditions = [isOnScreen, hasEnded, mediaAutoplay, inViewport].join();
  const [override, setOverride] = useState<{ conditions: string; isPlaying: boolean }>();
  // Setting state during the render makes React repeat it at once, before an outdated override can
  // reach the player. It can't loop, because the override is undefined the second time.
  if (override && override.conditions !== conditions) setOverride(undefined);
  const autoplays =
    mediaAutoplay === MediaAutoplayBehaviour.ON ||
    (mediaAutoplay === MediaAutoplayBehaviour.IN_VIEWPORT && inViewport);
  // An override wins over the setting in both directions: a tap plays a video with autoplay off
  // and pauses one with autoplay on.
  const wantsToPlay = override ? override.isPlaying : isOnScreen && !hasEnded && autoplays;
  // `isPlaying` can be false although this video wants to play, namely while another one has the
  // turn.
  const [isPlaying, takeOver] = useExclusivePlayback(wantsToPlay);
  // The player stays mounted while any part of the post is visible, since its frame is still seen.
  const isPostOnScreen = useIsPostOnScreen(postId);
  // The wish to play is enough to mount the player, even if the list hasn't reported the post as
  // on screen.
  const hasPlayer = useExitDelay((isOnScreen && isPostOnScreen) || wantsToPlay, PLAYER_STAYS_MS);
  // A player that is gone shows no frame, so the poster and the cover must be able to return.
  if (!hasPlayer && hasFrame) setHasFrame(false);

  const overrideAutoplay = (isPlaying: boolean) => setOverride({ conditions, isPlaying });
  function play() {
    overrideAutoplay(true);
    // The override alone may change nothing: a video that lost its turn to a later one already
    // wants to play. It has to claim the turn as well.
    takeOver();
  }
  function replay() {
    analytics.replay().send();
    // Must move to the start before playing on, since the player still stands at the video's end.
    player.current?.seek(0);
    setHasEnded(false);
    // The conditions of the next render, in which the video has not ended.
    setOverride({ conditions: [isOnScreen, false, mediaAutoplay, inViewport].join(), isPlaying: true });
  }
  function toggleSound() {
    // Both lines negate the value of the same render, so this video and the stored setting agree.
    setIsMuted(!isMuted);
    // Videos that mount later start with this setting. Other mounted videos keep theirs.
    store.dispatch(settings.setSettings({ muteVideo: !isMuted }));
  }

  const { dimensions, rotated, transform } = layout;
  const boxSize = { width, height: dimensions.height };
  // The error takes the same box, so the post keeps its height. This return has to stay below all
  // hooks.
  if (hasFailed) return <DownloadError style={[boxSize, styles.centred]} setDownloadError={setHasFailed} />;

  const config = configService.unsafeConfig();
  // With the platform's own controls, the sound button and the tap area over the video are left
  // out.
  const hasControls = Platform.OS === 'ios' && config.VIDEO_NATIVE_CONTROLS_ENABLED;
  const hasFullScreen = Platform.OS === 'ios' && config.FULLSCREEN_VIDEO_ENABLED_IOS && !needsRotation;
  // Measured before the rotation: a rotated player's height lies across the box, so it takes the
  // box's width. A player of 400 by 384 in a box of 384 by 400, for example, gets `left` -8 and
  // `top` 8, and the two centres meet.
  const size = { width: dimensions.width, height: rotated ? width : dimensions.height };
  // Centred in the box, since it rotates around its centre.
  const videoStyle: ViewStyle = {
    ...size,
    position: 'absolute',
    left: (boxSize.width - size.width) / 2,
    top: (boxSize.height - size.height) / 2,
    transform,
  };
  // A video that plays in the viewport gets no button while it is outside, since it will start by
  // itself on entering.
  const hasPlayButton =
    !isPlaying && !hasEnded && (inViewport || mediaAutoplay !== MediaAutoplayBehaviour.IN_VIEWPORT);
  // Covers only videos that the player rotates, until their first frame is shown. On Android the
  // poster also returns after the end.
  const hasPoster = needsRotation && thumbnail && (!hasFrame || (hasEnded && Platform.OS === 'android'));

  return (
    <Box style={boxSize}>
      <View style={videoStyle}>
        {hasPlayer && (
          <VideoPlayer
            ref={player}
            uri={uri}
            isPlaying={isPlaying}
            isMuted={isMuted}
            startAt={watchAnalytics.progress.current}
            hasControls={hasControls}
            style={StyleSheet.absoluteFill}
            onLoad={() => setIsLoading(false)}
            onShow={() => setHasFrame(true)}
            onProgress={watchAnalytics.reportProgress}
            onEnd={() => {
              watchAnalytics.reportEnd();
              // Ends the wish to play and changes the conditions, which also drops an earlier tap
              // on play.
              setHasEnded(true);
            }}
            onStop={() => overrideAutoplay(false)}
            onError={(error) => {
              crashReports.addBreadcrumb({ message: 'Video playback error' });
              logger.error(error);
              setHasFailed(true);
              // A retry mounts a new player, which has to load again.
              setIsLoading(true);
            }}
          />
        )}
        {hasPoster && <CacheImage source={{ uri: videoUrl(thumbnail) }} style={StyleSheet.absoluteFill} />}
      </View>
      {!hasControls && (
        <Touchable
          activeOpacity={1}
          accessible={false}
          focusable={false}
          style={StyleSheet.absoluteFill}
          onPress={() => {
            // A tap on a paused video starts it and switches the sound at once. While it plays, or
            // after its end, the tap switches only the sound.
            if (!isPlaying && !hasEnded) play();
            toggleSound();
          }}
        />
      )}
      {hasPlayButton && <Button label="play" icon={IconNames.Triangle} size={30} isInMiddle onPress={play} />}
      {hasEnded && <Button label="replay" icon={IconNames.Refresh} isInMiddle onPress={replay} />}
      {!hasControls && (
        <Button
          label={isMuted ? 'unmute' : 'mute'}
          icon={isMuted ? IconNames.VolumeOff : IconNames.VolumeOn}
          style={styles.right}
          onPress={toggleSound}
        />
      )}
      {hasFullScreen && (
        <Button
          label="fullScreen"
          icon={IconNames.Fullscreen}
          style={styles.left}
          onPress={() => {
            player.current?.enterFullScreen();
            analytics.fullscreen().send();
            onEngage(EngagementTypes.VIDEO_FULLSCREEN);
          }}
        />
      )}
      {isLoading && !hasFrame && <LoadingCover />}
    </Box>
  );
}

/** Reports how much of the video was watched, each event once. */
function useWatchAnalytics(onEngage: VideoInPostProps['onEngage']) {
  // Refs, because progress arrives often and needs no new render, and because callbacks from an
  // older render must see the same values.
  const progress = useRef(0);
  const reported = useRef(new Set<string>());
  // Tells whether this was the first time, so that the caller can tie something else to the event.
  function reportOnce(name: 'first_play' | 'view' | 'long_view'): boolean {
    if (reported.current.has(name)) return false;
    reported.current.add(name);
    analytics[name]().send();
    return true;
  }
  return {
    /** In seconds. A player that is mounted again continues here. */
    progress,
    reportProgress(seconds: number) {
      progress.current = seconds;
      if (seconds > 0) reportOnce('first_play');
      // The limits are exclusive: 3 seconds report nothing, 3.2 report a view. The order of the
      // conditions matters, as `reportOnce` already sends the event.
      if (seconds > 3 && reportOnce('view')) onEngage(EngagementTypes.VIDEO_WATCH);
      if (seconds > 30) reportOnce('long_view');
    },
    reportEnd() {
      // A video of 3 seconds or less never passes the limit above, so reaching its end counts as a
      // view. Unlike the view, `ended` is sent again after each replay.
      reportOnce('view');
      analytics.ended().send();
    },
  };
}

interface ButtonProps {
  /**
   * Also the last part of the translation key for the accessibility label, so a new name needs a
   * text.
   */
  label: 'play' | 'replay' | 'mute' | 'unmute' | 'fullScreen';
  icon: IconNames;
  size?: number;
  isInMiddle?: boolean;
  style?: object;
  onPress: () => void;
}

function Button({ label, icon, size = 22, isInMiddle, style, onPress }: ButtonProps) {
  const { textDefault } = useTheme();
  return (
    <CircleOverlayButton
      accessibilityRole="button"
      accessibilityLabel={I18n.t(`client.components.media.${label}`)}
      buttonDiameter={isInMiddle ? 48 : 44}
      style={isInMiddle ? styles.middle : style}
      onPress={() => {
        // These buttons disappear, and the second tap would hit the video, which changes its sound.
        if (isInMiddle) blockDoubleTap();
        onPress();
      }}
    >
      <Icon name={icon} size={size} color={textDefault} />
    </CircleOverlayButton>
  );
}

/**
 * Clips whatever part of the player or poster reaches beyond the box.
 */
const Box = styled(View)((theme) => ({
  alignSelf: 'center',
  marginBottom: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.flatInput,
}));
/**
 * The margins of `middle` are half of the diameter of 48 that `Button` gives to buttons in the
 * middle. Change both together, or they are no longer centred.
 */
const styles = StyleSheet.create({
  centred: { alignSelf: 'center' },
  middle: { top: '50%', left: '50%', marginTop: -24, marginLeft: -24 },
  right: { top: spacing(1), right: spacing(1) },
  left: { top: spacing(1), left: spacing(1) },
});
