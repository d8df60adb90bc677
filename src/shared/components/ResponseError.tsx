import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { useReloadOnReconnect } from '@/shared/hooks/useReloadOnReconnect';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { BodyLarge } from '@/shared/typography';
import { PageMiddle } from './layout';
import { Touchable } from './Touchable';

interface LoadErrorProps {
  message: string;
  /** Whether reloading may help. */
  isReloadable?: boolean;
  onReload?: () => void;
}

/** Shown instead of content that could not be loaded. */
const LoadError = ({ message, isReloadable, onReload }: LoadErrorProps) => (
  <PageMiddle>
    <Touchable
      accessibilityRole={isReloadable ? 'button' : undefined}
      disabled={!isReloadable}
      onPress={() => {
        blockDoubleTap();
        onReload?.();
      }}
    >
      {isReloadable && (
        <Icon name={IconNames.Refresh} size={40} style={{ alignSelf: 'center', marginBottom: spacing(3) }} />
      )}
      <BodyLarge align="center">{message}</BodyLarge>
      {isReloadable && (
        <BodyLarge align="center">{I18n.t('client.components.responseErrors.reload')}</BodyLarge>
      )}
    </Touchable>
  </PageMiddle>
);

export { LoadError as Error };

interface ResponseErrorProps {
  /** What failed to load, as the rider calls it: "Post", "Event". */
  domain?: string;
  error: unknown;
  onReload?: () => void;
}

/** Says why a request failed. Retries it when the connection is back. */
export function ResponseError({ domain, error, onReload }: ResponseErrorProps) {
  const { message, isRecoverable } = useResponseError(domain)(error);
  useReloadOnReconnect(error, () => {
    if (isRecoverable) onReload?.();
  });
  return <LoadError message={message} isReloadable={isRecoverable} onReload={onReload} />;
}
