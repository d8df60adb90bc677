import { IconNames } from '@/model/drawings';
import { DomainObjects, PostType } from '@/model/entities';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { useOpenComposer } from '@/modules/Compose/menu/useOpenComposer';

/** Returns functions that open the composer for a post in the club. */
export const useOpenClubComposer = ({ _id: clubId, name, clubBanner = '', isPrivate = false }: Club) =>
  useOpenComposer({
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
