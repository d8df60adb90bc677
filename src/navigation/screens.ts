/**
 * All screens by name, and the components that features put into headers.
 *
 * Screens are loaded lazily: when the first one of their file is opened, or before that in idle time. A feature exports
 * them from its `screens.ts`; those that are needed at other times have a file of their own, such as
 * `editingScreens.ts`. Here are one line for the file and one for each screen:
 *
 *     const chat = lazyScreens(() => import('@/modules/Chat/screens'));
 *     export const Conversation = chat.screen('Conversation');
 *
 * Only the first tab is part of the main bundle.
 */

import { lazyScreens } from './lazyScreens';

export { ChatHeaderIcon } from '@/modules/Chat/ChatHeaderIcon';
export { FeedScreen } from '@/modules/Feed/FeedScreen';
export { FeedSettingsHeaderIcon } from '@/modules/Feed/FeedSettingsHeaderIcon';
export { NotificationHeaderIcon } from '@/modules/Notifications/NotificationHeaderIcon';
export { HeaderImage as HeaderTitle } from '@/shared/icons/HeaderImage';
export * from './signedOutScreens';

// The first steps
const onboarding = lazyScreens(() => import('@/modules/Onboarding/screens'));
/**
 * Neither call downloads anything: the import starts when a screen is rendered, or when
 * `preloadScreens` reaches the bundle. That function takes bundles in the order in which they were
 * created, so the order of the `lazyScreens` calls in this file is also their order of preloading.
 * Moving a group up makes it ready earlier.
 */
export const Onboarding = onboarding.screen('Onboarding');

// Feeds and posts
const feeds = lazyScreens(() => import('@/modules/Feed/screens'));
/**
 * These three share a bundle: the first to be opened loads it, and the others are then drawn at
 * once. The name has to be a key of what the import delivers, which the compiler checks, and the
 * constant takes the props of that screen.
 */
export const PostScreen = feeds.screen('PostScreen');
export const HashtagScreen = feeds.screen('HashtagScreen');
export const LocationFeedScreen = feeds.screen('LocationFeedScreen');
const posts = lazyScreens(() => import('@/modules/Posts/screens'));
/**
 * `PostScreen` is in the bundle before this one. Going on from a post to its comments can
 * therefore mean a second download, if idle time has not been enough for it.
 */
export const PostCommentsScreen = posts.screen('PostCommentsScreen');
export const Likes = posts.screen('Likes');
const reports = lazyScreens(() => import('@/modules/Reports/screens'));
export const ReportScreen = reports.screen('ReportScreen');
const compose = lazyScreens(() => import('@/modules/Compose/screens'));
export const ComposeScreen = compose.screen('ComposeScreen');

// Profiles and garage
const profiles = lazyScreens(() => import('@/modules/Profile/screens'));
export const BlockedUsersList = profiles.screen('BlockedUsersList');
export const FollowersScreen = profiles.screen('FollowersScreen');
export const FollowingsScreen = profiles.screen('FollowingsScreen');
export const PastActivities = profiles.screen('PastActivities');
/**
 * Behind two routes, `ProfileGate` and `Profile`. Both use this constant, so the bundle is loaded
 * once for them.
 */
export const Profile = profiles.screen('Profile');
export const RidesListScreen = profiles.screen('RidesListScreen');
const profileEditing = lazyScreens(() => import('@/modules/Profile/editingScreens'));
/**
 * The forms are a bundle of their own, so a profile can be shown before they have arrived.
 */
export const BioScreen = profileEditing.screen('BioScreen');
export const RidingSkillsScreen = profileEditing.screen('RidingSkillsScreen');
export const RidingStylesScreen = profileEditing.screen('RidingStylesScreen');
const garage = lazyScreens(() => import('@/modules/Garage/screens'));
export const BikeScreen = garage.screen('BikeScreen');
export const GearListScreen = garage.screen('GearListScreen');
export const WishlistListScreen = garage.screen('WishlistListScreen');
const garageEditing = lazyScreens(() => import('@/modules/Garage/editingScreens'));
/**
 * Loaded apart from the garage screens above: with the garage open, the first form may still have
 * to load.
 */
export const AddEditBikeScreen = garageEditing.screen('AddEditBikeScreen');
export const AddEditGearScreen = garageEditing.screen('AddEditGearScreen');
export const AddEditModScreen = garageEditing.screen('AddEditModScreen');

// Clubs
const clubs = lazyScreens(() => import('@/modules/Clubs/screens'));
export const ClubScreenV2 = clubs.screen('ClubScreenV2');
export const ClubsListScreen = clubs.screen('ClubsListScreen');
export const ClubsScreen = clubs.screen('ClubsScreen');
export const ClubInfoScreen = clubs.screen('ClubInfoScreen');
export const ClubMemberListScreen = clubs.screen('ClubMemberListScreen');
const clubManagement = lazyScreens(() => import('@/modules/Clubs/managementScreens'));
/**
 * What only some members of a club need is kept out of the bundle that shows clubs, and is loaded
 * when one of these five is opened or in idle time.
 */
export const AddEditClubScreenV2 = clubManagement.screen('AddEditClubScreenV2');
export const ClubAdminLandingScreen = clubManagement.screen('ClubAdminLandingScreen');
export const ClubSettingsScreen = clubManagement.screen('ClubSettingsScreen');
export const ClubInviteScreen = clubManagement.screen('ClubInviteScreen');
export const ClubManageMembersScreen = clubManagement.screen('ClubManageMembersScreen');

// Events
const events = lazyScreens(() => import('@/modules/Events/screens'));
export const EventsScreen = events.screen('EventsScreen');
const event = lazyScreens(() => import('@/modules/Events/eventScreens'));
/**
 * From `event`, not from `events` above: the two names differ by one letter and stand for
 * different bundles. A screen asked of the wrong one is a type error, unless both export that
 * name.
 */
export const EventActivity = event.screen('EventActivity');
/**
 * Serves the routes `EventDetails` and `Event`, the second being the name in mentions.
 */
export const EventDetails = event.screen('EventDetails');
const eventEditing = lazyScreens(() => import('@/modules/Events/editingScreens'));
export const ComposeEvent = eventEditing.screen('ComposeEvent');
export const EventShareScreen = eventEditing.screen('EventShareScreen');
const eventLists = lazyScreens(() => import('@/modules/Events/listScreens'));
export const EventListScreen = eventLists.screen('EventListScreen');
/**
 * The route to this list is called `EventInviteUser`, and the one to `PastEvents` is
 * `PastReservations`. A search for the route name does not lead here.
 */
export const InviteUsersList = eventLists.screen('InviteUsersList');
export const PastEvents = eventLists.screen('PastEvents');

// Rides
const rides = lazyScreens(() => import('@/modules/Tracking/screens'));
/**
 * `TrackingOverlay` imports the same module together with the cockpit. After a ride was opened
 * there, the import here is answered from memory, so the form for the finished ride can open
 * without a connection.
 */
export const ActivityDetails = rides.screen('ActivityDetails');
export const ActivityMapView = rides.screen('ActivityMapView');
/**
 * Not to be confused with `ComposeScreen` above: this one belongs to the route `ComposeTracking`,
 * while the route `Compose` shows the other.
 */
export const Compose = rides.screen('Compose');

// Search
const discover = lazyScreens(() => import('@/modules/Discover/screens'));
export const DiscoverV2 = discover.screen('DiscoverV2');

// Chat, notifications, contacts
const chat = lazyScreens(() => import('@/modules/Chat/screens'));
export const ChatScreen = chat.screen('ChatScreen');
export const Conversation = chat.screen('Conversation');
const notifications = lazyScreens(() => import('@/modules/Notifications/screens'));
export const NotificationsScreen = notifications.screen('NotificationsScreen');
const contacts = lazyScreens(() => import('@/modules/Contacts/screens'));
export const ContactsScreen = contacts.screen('ContactsScreen');
export const InviteScreen = contacts.screen('InviteScreen');

// Settings
const settings = lazyScreens(() => import('@/modules/Settings/screens'));
export const AccountSettingsScreen = settings.screen('AccountSettingsScreen');
export const DeleteAccountScreen = settings.screen('DeleteAccountScreen');
export const FeedbackScreen = settings.screen('FeedbackScreen');
export const GeneralSettingsScreen = settings.screen('GeneralSettingsScreen');
export const HelpCenterScreen = settings.screen('HelpCenterScreen');
export const LanguagesScreen = settings.screen('LanguagesScreen');
export const NotificationSettingsScreen = settings.screen('NotificationSettingsScreen');
/**
 * The component of three routes: `More`, `Settings` and `SettingsV2`.
 */
export const SettingsComponent = settings.screen('SettingsComponent');
export const UpdatePasswordScreen = settings.screen('UpdatePasswordScreen');
