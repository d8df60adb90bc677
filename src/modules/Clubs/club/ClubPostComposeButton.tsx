import { IconNames } from '@/model/drawings';
import { DomainObjects, PostType } from '@/model/entities';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { PostComposeButton } from '@/modules/Compose/menu/PostComposeButton';
import { useBeginPost } from '@/modules/Compose/menu/useBeginPost';
import { VideoComposeButton } from '@/modules/Compose/menu/VideoComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';

/** What a member can begin in a club. */
export function ClubPostComposeButton({ club }: { club: Club }) {
  const { _id: clubId, name, clubBanner = '', isPrivate = false } = club;
  const { beginPost, beginVideoPost } = useBeginPost({
    type: PostType.ClubPost,
    locationId: clubId,
    disableDuplicatePost: true,
    disableShareableDropdown: isPrivate,
    parent: {
      id: clubId,
      domain: DomainObjects.Club,
      navigationRoute: SignedInRoutes.Club,
      navigationParams: { clubId },
      data: { name, image: clubBanner, isPrivate, icon: IconNames.Club },
    },
  });
  return (
    <MultiActionButton>
      <PostComposeButton onPress={beginPost} />
      <VideoComposeButton onPress={beginVideoPost} />
    </MultiActionButton>
  );
}
