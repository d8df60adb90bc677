/*
 * Hands an existing post to the composer through route parameters, so the composer starts from the
 * post's own data, location and attachments. A post for which `getMediaType` returns null gets no
 * default media type.
 */
import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import type { Post } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { getMediaType } from '@/modules/Posts/media/mediaOfPost';

/** Returns a function that opens one of the rider's own posts in the composer. */
export function useEditPost() {
  const navigation = useNavigation();
  return (postId: string, data: Post) =>
    navigation.navigate(SignedInRoutes.Compose, {
      composeTitle: I18n.t('client.newsFeedTab.composeScreen.composeTypeTitle.editPost'),
      postId,
      data,
      locationId: data.locationId,
      disableDuplicatePost: true,
      disableShareableDropdown: true,
      defaultMediaType: getMediaType(data) ?? undefined,
      attachments: data.attachments,
    });
}
