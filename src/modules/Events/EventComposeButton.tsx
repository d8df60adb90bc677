import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { useToggleSelectorVisible } from './eventsSlice';

/** The menu entry for a new event. It opens the events map, where the rider first chooses the place. */
export function EventComposeButton() {
  const navigation = useNavigation();
  const startChoosingPlace = useToggleSelectorVisible();
  return (
    <ComposeButton
      name={ComposeButtonKeys.EVENT}
      icon={IconNames['Event-outline']}
      label={I18n.t('client.components.composeButton.event')}
      onPress={() => {
        startChoosingPlace();
        navigation.navigate(SignedInRoutes.Main, { screen: TabBarRoute.EVENTS });
      }}
    />
  );
}
