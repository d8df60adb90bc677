import type { StyleProp, ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Touchable } from '@/shared/components/Touchable';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { PostMediaPlaceholder, PostMediaPlaceholderMessage } from './mediaParts';

interface DownloadErrorProps {
  /** Called with `false` to retry. */
  setDownloadError: (hasFailed: false) => void;
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
}

/** Shown instead of a picture or a video that failed to load. It is retried when the connection is back. */
export function DownloadError({ setDownloadError, errorMessage, style }: DownloadErrorProps) {
  useOnReconnect(() => {
    // With a message of its own, the failure has another cause than the connection.
    if (!errorMessage) setDownloadError(false);
  });
  const message = errorMessage ?? I18n.t('client.newsFeedTab.errors.failedMediaDownload');
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={message}
      onPress={() => {
        blockDoubleTap();
        setDownloadError(false);
      }}
    >
      <PostMediaPlaceholder style={[{ alignSelf: 'center' }, style]}>
        <Icon name={IconNames.Refresh} size={24} style={{ marginBottom: spacing(1) }} />
        <PostMediaPlaceholderMessage>{message}</PostMediaPlaceholderMessage>
      </PostMediaPlaceholder>
    </Touchable>
  );
}
