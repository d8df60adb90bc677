import { LightSpinner } from '@/platform/LightSpinner';
import { loadingText } from '@/shared/components/spinners';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { PostLoadingOverlay } from './mediaParts';

/** Covers a picture or a video with a spinner until it has loaded. */
export function LoadingCover({ isTransparent = false }) {
  const { textDefault, transparent } = useTheme();
  return (
    <PostLoadingOverlay style={isTransparent && { backgroundColor: transparent }}>
      <LightSpinner color={textDefault} accessibilityLabel={loadingText()} />
    </PostLoadingOverlay>
  );
}
