import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { DOUBLE_TAP_MS } from '@/platform/doubleTapGuard';
import { animate } from '@/platform/motion';
import { Picture } from '@/platform/Picture';
import { announce, liveRegion } from '@/shared/announce';
import { Row } from '@/shared/components/layout';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { ProgressBar } from '@/shared/notificationBar/ProgressBar';
import { readingTime } from '@/shared/readingTime';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { ThemeContext, useTheme } from '@/shared/theme/ThemeProvider';
import { staticThemeConfigs } from '@/shared/theme/themeConfigs';
import { Body, BodySmall } from '@/shared/typography';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators, type NotificationBarState } from '@/store/notificationBar/notificationBarSlice';

const SLIDE_MS = 300;

/** The bar at the top that reports successes, errors and uploads, over every screen, signed in or out. */
export function NotificationBar(): ReactNode {
  const bar = useAppSelector((state) => state.notificationBar);
  const isOnboarded = useAppSelector(({ boot }) => boot.afterOnboardingView);
  const theme = useTheme();
  const isShown = bar.successMessage || bar.errorMessage || bar.isImgUploading;
  if (!isShown) return null;
  return (
    // The pages for visitors and the first-run setup are dark in both themes. They have no header, either.
    <ThemeContext value={isOnboarded ? theme : staticThemeConfigs.dark}>
      <Banner hasHeader={isOnboarded} {...bar} />
    </ThemeContext>
  );
}

function Banner({ hasHeader, ...bar }: NotificationBarState & { hasHeader: boolean }) {
  const { clearing, successMessage, errorMessage, textCount } = bar;
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const [visibility] = useState(() => new Animated.Value(0));
  const hasText = Boolean(successMessage || errorMessage);

  useEffect(() => {
    if (!clearing) return animate(visibility, 1, SLIDE_MS);
    animate(visibility, 0, SLIDE_MS, Easing.in(Easing.cubic));
    const timer = setTimeout(() => {
      dispatch(actionCreators.clearErrors());
      dispatch(actionCreators.clearSuccess());
      // An upload that a text has covered continues, and is shown again.
      if (!hasText) dispatch(actionCreators.clearImgUploading());
    }, SLIDE_MS);
    return () => clearTimeout(timer);
  }, [dispatch, visibility, clearing, hasText]);

  const shownAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each text
  useEffect(() => {
    shownAt.current = performance.now();
  }, [textCount]);
  function dismiss() {
    // A text may appear under the second tap of a double tap, for instance on the button whose task has failed.
    if (performance.now() - shownAt.current >= DOUBLE_TAP_MS) dispatch(actionCreators.flagForClear());
  }

  const translateY = visibility.interpolate({ inputRange: [0, 1], outputRange: [-(height || 1000), 0] });
  return (
    <Layer
      pointerEvents="box-none"
      // An upload's bar lies below the header, so that its buttons can be used meanwhile.
      style={{
        paddingTop: (top || spacing(2)) + (hasText || !hasHeader ? 0 : NAVIGATION_HEADER_HEIGHT),
        transform: [{ translateY }],
      }}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <Card role="alert" {...liveRegion('assertive')} isSuccess={!!successMessage} onPress={dismiss}>
        {/* A new key for each text, even for the same one again: it is read out and timed anew. */}
        <Content key={textCount} {...bar} />
      </Card>
    </Layer>
  );
}

function Content({
  clearing,
  successMessage,
  errorMessage,
  thumbnail,
  progress,
  uploadText,
}: NotificationBarState) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const text = successMessage || errorMessage;
    // An upload's bar is hidden when the upload ends, not by this timer.
    if (!text || clearing) return;
    announce(text);
    const timer = setTimeout(() => dispatch(actionCreators.flagForClear()), readingTime(text));
    return () => clearTimeout(timer);
  }, [dispatch, successMessage, errorMessage, clearing]);

  const label = uploadText ?? I18n.t('client.notificationBar.imageIsUploading');
  if (successMessage) return <NotificationBarText>{successMessage}</NotificationBarText>;
  if (errorMessage) {
    return (
      <>
        <NotificationBarText>{errorMessage}</NotificationBarText>
        <NotificationBarSubtext>
          {I18n.t('client.notificationBar.tapToDismissMessage')}
        </NotificationBarSubtext>
      </>
    );
  }
  return (
    <>
      <NotificationBarText>{label}</NotificationBarText>
      <Row transparent alignItems="center" style={{ marginTop: spacing(1) }}>
        {thumbnail ? <Thumbnail source={{ uri: thumbnail }} /> : null}
        <ProgressBar progress={progress} label={label} />
      </Row>
    </>
  );
}

const Layer = styled(Animated.View)({
  position: 'absolute',
  top: 0,
  left: 0,
  right: 0,
  zIndex: 9,
  paddingHorizontal: spacing(1),
  paddingBottom: spacing(2),
});

const Card = styled(Pressable)<{ isSuccess: boolean }>((theme, { isSuccess }) => ({
  paddingVertical: spacing(2),
  paddingHorizontal: spacing(1),
  borderRadius: 5,
  backgroundColor: isSuccess ? theme.success : theme.notificationBar,
}));

const NotificationBarText = styled(Body)((theme) => ({
  color: theme.textNegativeHighContrast,
  textAlign: 'center',
  marginBottom: 0,
}));

const NotificationBarSubtext = styled(BodySmall)((theme) => ({
  color: theme.textNegative,
  textAlign: 'center',
  marginBottom: 0,
}));

const Thumbnail = styled(Picture)({ width: 25, height: 25, marginRight: 4, borderRadius: 5 });
