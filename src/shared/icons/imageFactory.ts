import { ImageNames } from '@/model/drawings';

const images = new Map<string, number>(
  Object.entries({
    [ImageNames.ClubsSplash]: require('../../../assets/splash/clubs.webp'),
    [ImageNames.ExploreSplash]: require('../../../assets/splash/explore.webp'),
    [ImageNames.HomeSplash]: require('../../../assets/splash/home.webp'),
    [ImageNames.ProfileSplash]: require('../../../assets/splash/profile.webp'),
    [ImageNames.SearchSplash]: require('../../../assets/splash/search.webp'),
  } satisfies Record<ImageNames, number>),
);

/** The illustration with this name, for the `source` of an image. The server sends such names, as it does for icons. */
export const imageFactory = (name: string): number | undefined => images.get(name);
