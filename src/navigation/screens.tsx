/*
 * Gathers the components that navigation opens, so that routes and tabs can pick them by name from
 * one module. Some names come from pieces: `screen` returns a component at once, while the
 * feature's code stays behind an `import()`. The others are small components defined here that
 * render `ComingSoon`, with a translated title, a subject or an introduction card where one is
 * given. The tab tables read their screens from this module as a namespace, so renaming an export
 * such as `ClubsScreen` affects them too.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { PopupCardKeys } from '@/model/guidance';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { ComingSoon } from './ComingSoon';
import { IntroductionCard } from './IntroductionCard';
import { piece } from './piece';

export { ChatHeaderIcon } from '@/modules/Chat/ChatHeaderIcon';
export { FeedScreen } from '@/modules/Feed/FeedScreen';
export { FeedSettingsHeaderIcon } from '@/modules/Feed/FeedSettingsHeaderIcon';
export { NotificationHeaderIcon } from '@/modules/Notifications/NotificationHeaderIcon';
export { HeaderImage as HeaderTitle } from '@/shared/icons/HeaderImage';
/**
 * Every screen by its name, and what features put into headers.
 *
 * A feature's screens are a piece of their own, which is loaded when the first of them is opened or while nothing else
 * goes on. The feature names them in its `screens.ts`, and here stand one line for the piece and one for each screen:
 *
 *     const chat = piece(() => import('@/modules/Chat/screens'));
 *     export const Conversation = chat.screen('Conversation');
 *
 * Only what the first tab shows is imported as usual.
 */
export * from './signedOutScreens';

// The first steps
const onboarding = piece(() => import('@/modules/Onboarding/screens'));
/**
 * The string picks the screen by the name the feature's `screens.ts` gives it, while the constant
 * is the name that navigation uses. A rename on either side has to be followed here.
 */
export const Onboarding = onboarding.screen('Onboarding');

// Feeds and posts
const feeds = piece(() => import('@/modules/Feed/screens'));
/**
 * These three share one piece and therefore one `import()`. `FeedScreen` is re-exported at the top
 * from its own file: a static import of `@/modules/Feed/screens` instead would pull the whole
 * piece into the code loaded at the start.
 */
export const PostScreen = feeds.screen('PostScreen');
export const HashtagScreen = feeds.screen('HashtagScreen');
export const LocationFeedScreen = feeds.screen('LocationFeedScreen');
const posts = piece(() => import('@/modules/Posts/screens'));
export const PostCommentsScreen = posts.screen('PostCommentsScreen');
export const Likes = posts.screen('Likes');
const reports = piece(() => import('@/modules/Reports/screens'));
export const ReportScreen = reports.screen('ReportScreen');
const compose = piece(() => import('@/modules/Compose/screens'));
/**
 * Not the same as `Compose` under the rides, which has a similar name but renders `ComingSoon`.
 */
export const ComposeScreen = compose.screen('ComposeScreen');

// Profiles and garage
export const Profile = () => (
  <ComingSoon>
    <IntroductionCard card={PopupCardKeys.PROFILE_SCREEN_ONBOARDING} />
  </ComingSoon>
);
/**
 * Defined once at module level, so the component keeps its identity between renders. An arrow
 * function created inside a render would be a new component type each time, and React would
 * unmount the screen and mount it again.
 */
export const FollowersScreen = () => <ComingSoon />;
export const FollowingsScreen = () => <ComingSoon />;
/**
 * The title is looked up inside the component, whenever it renders. A constant outside of it would
 * keep the text of the language that was set when this module was loaded.
 */
export const BioScreen = () => <ComingSoon title={I18n.t('client.profileV2.screenTitles.bio')} />;
export const RidingStylesScreen = () => <ComingSoon />;
export const RidingSkillsScreen = () => <ComingSoon />;
export const BikeScreen = () => <ComingSoon title={I18n.t('client.profileV2.screenTitles.bike')} />;
export const AddEditBikeScreen = () => <ComingSoon />;
export const AddEditModScreen = () => <ComingSoon title={I18n.t('client.profileV2.screenTitles.mod')} />;
export const AddEditGearScreen = () => <ComingSoon title={I18n.t('client.profileV2.screenTitles.gear')} />;
export const GearListScreen = () => <ComingSoon title={I18n.t('client.profileV2.screenTitles.gear')} />;
export const WishlistListScreen = () => (
  <ComingSoon title={I18n.t('client.profileV2.screenTitles.wishlist')} />
);
export const RidesListScreen = () => <ComingSoon title={I18n.t('client.profileV2.previews.rides')} />;
export const ClubsListScreen = () => <ComingSoon title={I18n.t('client.clubs.clubsScreen.title')} />;
export const BlockedUsersList = () => <ComingSoon />;

// Clubs
export const ClubsScreen = () => (
  <ComingSoon>
    <IntroductionCard card={PopupCardKeys.CLUBS_SCREEN_ONBOARDING} />
  </ComingSoon>
);
export const ClubScreenV2 = () => <ComingSoon />;
export const AddEditClubScreenV2 = () => <ComingSoon />;
export const ClubSettingsScreen = () => <ComingSoon />;
export const ClubMemberListScreen = () => <ComingSoon />;
export const ClubInviteScreen = () => <ComingSoon />;
export const ClubInfoScreen = () => <ComingSoon />;
export const ClubAdminLandingScreen = () => <ComingSoon />;
export const ClubManageMembersScreen = () => <ComingSoon />;

// Events
const events = piece(() => import('@/modules/Events/screens'));
/**
 * The Events tab shows this screen, the only one taken from the events piece. The other event
 * screens below render `ComingSoon` and load nothing further.
 */
export const EventsScreen = events.screen('EventsScreen');
export const EventDetails = () => <ComingSoon title={I18n.t('server.notifications.dataParams.event')} />;
/**
 * Both steps to the location are optional. Opened without params, or with params that have no
 * location, `subject` is undefined and only the title remains; otherwise the location's
 * `humanized` text becomes the subject.
 */
export const ComposeEvent = ({ route }: NativeStackScreenProps<SignedInParams, 'ComposeEvent'>) => (
  <ComingSoon
    title={I18n.t('server.notifications.dataParams.event')}
    subject={route.params?.location?.humanized}
  />
);
export const EventActivity = () => <ComingSoon />;
export const PastEvents = () => <ComingSoon />;
export const EventShareScreen = () => <ComingSoon title={I18n.t('client.events.share.title')} />;
export const InviteUsersList = () => <ComingSoon />;
export const EventListScreen = () => <ComingSoon />;

// Rides
export const Compose = () => <ComingSoon title={I18n.t('client.activities.activityDetailsTitle')} />;
export const ActivityDetails = () => <ComingSoon />;
export const ActivityMapView = () => <ComingSoon title={I18n.t('client.events.eventsMapTitle')} />;
export const PastActivities = () => <ComingSoon />;

// Search
const discover = piece(() => import('@/modules/Discover/screens'));
export const DiscoverV2 = discover.screen('DiscoverV2');

// Chat, notifications, contacts
export const ChatScreen = () => <ComingSoon />;
export const Conversation = () => <ComingSoon title={I18n.t('client.chat.chatScreenTitle')} />;
export const NotificationsScreen = () => <ComingSoon />;
export const InviteScreen = () => <ComingSoon title={I18n.t('client.referrals.invite.buttonTitle')} />;
export const ContactsScreen = () => <ComingSoon />;

// Settings and legal texts
const settings = piece(() => import('@/modules/Settings/screens'));
/**
 * Only this settings screen comes from the piece, so opening one of those below doesn't need the
 * settings module.
 */
export const SettingsComponent = settings.screen('SettingsComponent');
export const AccountSettingsScreen = () => <ComingSoon />;
export const GeneralSettingsScreen = () => <ComingSoon />;
export const NotificationSettingsScreen = () => <ComingSoon />;
export const LanguagesScreen = () => <ComingSoon />;
export const UpdatePasswordScreen = () => <ComingSoon />;
export const DeleteAccountScreen = () => <ComingSoon />;
export const HelpCenterScreen = () => <ComingSoon />;
export const FeedbackScreen = () => <ComingSoon />;
