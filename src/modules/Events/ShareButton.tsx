import { I18n } from '@/localization';
import { type ButtonProps, SecondaryButton } from '@/shared/components/buttons';

/** Opens the screen to invite riders to an event. */
export const ShareButton = (button: Pick<ButtonProps, 'onPress' | 'size'>) => (
  <SecondaryButton {...button} title={I18n.t('client.events.shareButton')} />
);
