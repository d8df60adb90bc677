import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';

/** The menu entry for a post with text and pictures. */
export const PostComposeButton = ({ onPress }: { onPress: () => void }) => (
  <ComposeButton
    name={ComposeButtonKeys.POST}
    icon={IconNames.Album}
    label={I18n.t('client.components.composeButton.post')}
    onPress={onPress}
  />
);
