import type { StyleProp, ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { PostMediaPlaceholder, PostMediaPlaceholderMessage } from './mediaParts';

interface DownloadErrorProps {
  /** Told `false` when there is to be another try. */
  setDownloadError: (hasFailed: false) => void;
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands in the place of a picture or a video that could not be loaded. It is tried again when there is a connection. */
export function DownloadError({ setDownloadError, errorMessage, style }: DownloadErrorProps) {
  useBackOnline(() => {
    // Other messages tell of other things than a missing connection.
    if (!errorMessage) setDownloadError(false);
  });
  const message = errorMessage ?? I18n.t('client.newsFeedTab.errors.failedMediaDownload');
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={message}
      onPress={() => setDownloadError(false)}
    >
      <PostMediaPlaceholder style={[{ alignSelf: 'center' }, style]}>
        <Icon name={IconNames.Refresh} size={24} style={{ marginBottom: spacing(1) }} />
        <PostMediaPlaceholderMessage>{message}</PostMediaPlaceholderMessage>
      </PostMediaPlaceholder>
    </Touchable>
  );
}
