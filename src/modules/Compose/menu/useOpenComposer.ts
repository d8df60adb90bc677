import { type GenericNavigation, useNavigation } from '@react-navigation/native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { ClientMediaType, PostType } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import type { ComposeParams } from '@/shared/navigation/routeParams';

/**
 * Returns functions that open the composer. Posts go to the rider's profile unless `destination` names another place.
 */
export function useOpenComposer(destination: ComposeParams = {}) {
  const navigation = useNavigation();
  const { GALLERY_MODE_TOGGLE_ENABLED } = useConfig();
  const compose = (params: ComposeParams) =>
    navigation.navigate(SignedInRoutes.Compose, { ...ownPost, ...destination, ...params });
  const title = (kind: 'imagePost' | 'videoPost') =>
    I18n.t(`client.newsFeedTab.composeScreen.composeTypeTitle.${kind}`);
  const videoPost: ComposeParams = {
    ...ownPost,
    ...destination,
    composeTitle: title('videoPost'),
    defaultMediaType: ClientMediaType.video,
  };
  return {
    composePost: () =>
      compose({
        composeTitle: title('imagePost'),
        defaultMediaType: GALLERY_MODE_TOGGLE_ENABLED ? ClientMediaType.image : ClientMediaType.gallery,
      }),
    composeVideoPost: (video: ComposeParams) =>
      whenFocused(navigation, () => compose({ ...videoPost, ...video })),
    /** The composer's parameters before there is a video. */
    videoPost,
  };
}

const ownPost: ComposeParams = {
  type: PostType.Post,
  locationId: null,
  disableDuplicatePost: false,
  disableShareableDropdown: false,
  parent: null,
};

/**
 * While the phone was preparing a video, a link may have opened another screen. The composer waits until the rider is
 * back.
 */
function whenFocused(navigation: GenericNavigation<ReactNavigation.RootParamList>, open: () => void) {
  if (navigation.isFocused()) return open();
  const unsubscribe = navigation.addListener('focus', () => {
    unsubscribe();
    open();
  });
}
