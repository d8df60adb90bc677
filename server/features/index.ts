import type { Feature } from '../core/feature';
import { google } from '../google';
import { mapbox } from '../mapbox';
import { hostedSearch } from '../search';
import { accounts } from './accounts';
import { agreements } from './agreements';
import { blocks } from './blocks';
import { chat } from './chat';
import { clubs } from './clubs';
import { comments } from './comments';
import { consumables } from './consumables';
import { contacts } from './contacts';
import { events } from './events';
import { feeds } from './feeds';
import { follows } from './follows';
import { galleries } from './galleries';
import { garage } from './garage';
import { hashtags } from './hashtags';
import { images } from './images';
import { likes } from './likes';
import { network } from './network';
import { notifications } from './notifications';
import { pinnedPosts } from './pinnedPosts';
import { posts } from './posts';
import { profiles } from './profiles';
import { recommendations } from './recommendations';
import { reports } from './reports';
import { rides } from './rides';
import { ridingStyleCatalogue } from './ridingStyles';
import { sessions } from './sessions';
import { settings } from './settings';
import { shareLinks } from './shareLinks';
import { skills } from './skills';
import { socialSignIn } from './socialSignIn';
import { surveys } from './surveys';
import { usage } from './usage';
import { webSite } from './webSite';
import { welcomes } from './welcomes';

/** Every feature of the services. */
export const features: readonly Feature[] = [
  accounts,
  agreements,
  blocks,
  chat,
  clubs,
  comments,
  consumables,
  contacts,
  events,
  feeds,
  follows,
  galleries,
  garage,
  google,
  hashtags,
  hostedSearch,
  images,
  likes,
  mapbox,
  network,
  notifications,
  pinnedPosts,
  posts,
  profiles,
  recommendations,
  reports,
  rides,
  ridingStyleCatalogue,
  sessions,
  settings,
  shareLinks,
  skills,
  socialSignIn,
  surveys,
  usage,
  webSite,
  welcomes,
];
