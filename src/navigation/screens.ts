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
export const Onboarding = onboarding.screen('Onboarding');

// Feeds and posts
const feeds = piece(() => import('@/modules/Feed/screens'));
export const PostScreen = feeds.screen('PostScreen');
export const HashtagScreen = feeds.screen('HashtagScreen');
export const LocationFeedScreen = feeds.screen('LocationFeedScreen');
const posts = piece(() => import('@/modules/Posts/screens'));
export const PostCommentsScreen = posts.screen('PostCommentsScreen');
export const Likes = posts.screen('Likes');
const reports = piece(() => import('@/modules/Reports/screens'));
export const ReportScreen = reports.screen('ReportScreen');
const compose = piece(() => import('@/modules/Compose/screens'));
export const ComposeScreen = compose.screen('ComposeScreen');

// Profiles and garage
const profiles = piece(() => import('@/modules/Profile/screens'));
export const BlockedUsersList = profiles.screen('BlockedUsersList');
export const FollowersScreen = profiles.screen('FollowersScreen');
export const FollowingsScreen = profiles.screen('FollowingsScreen');
export const PastActivities = profiles.screen('PastActivities');
export const Profile = profiles.screen('Profile');
export const RidesListScreen = profiles.screen('RidesListScreen');
const profileEditing = piece(() => import('@/modules/Profile/editing'));
export const BioScreen = profileEditing.screen('BioScreen');
export const RidingSkillsScreen = profileEditing.screen('RidingSkillsScreen');
export const RidingStylesScreen = profileEditing.screen('RidingStylesScreen');
const garage = piece(() => import('@/modules/Garage/screens'));
export const BikeScreen = garage.screen('BikeScreen');
export const GearListScreen = garage.screen('GearListScreen');
export const WishlistListScreen = garage.screen('WishlistListScreen');
const garageEditing = piece(() => import('@/modules/Garage/editing'));
export const AddEditBikeScreen = garageEditing.screen('AddEditBikeScreen');
export const AddEditGearScreen = garageEditing.screen('AddEditGearScreen');
export const AddEditModScreen = garageEditing.screen('AddEditModScreen');

// Clubs
const clubs = piece(() => import('@/modules/Clubs/screens'));
export const ClubScreenV2 = clubs.screen('ClubScreenV2');
export const ClubsListScreen = clubs.screen('ClubsListScreen');
export const ClubsScreen = clubs.screen('ClubsScreen');
export const ClubInfoScreen = clubs.screen('ClubInfoScreen');
export const ClubMemberListScreen = clubs.screen('ClubMemberListScreen');
const clubManaging = piece(() => import('@/modules/Clubs/managing'));
export const AddEditClubScreenV2 = clubManaging.screen('AddEditClubScreenV2');
export const ClubAdminLandingScreen = clubManaging.screen('ClubAdminLandingScreen');
export const ClubSettingsScreen = clubManaging.screen('ClubSettingsScreen');
export const ClubInviteScreen = clubManaging.screen('ClubInviteScreen');
export const ClubManageMembersScreen = clubManaging.screen('ClubManageMembersScreen');

// Events
const events = piece(() => import('@/modules/Events/screens'));
export const EventsScreen = events.screen('EventsScreen');
const event = piece(() => import('@/modules/Events/event'));
export const EventActivity = event.screen('EventActivity');
export const EventDetails = event.screen('EventDetails');
const eventEditing = piece(() => import('@/modules/Events/editing'));
export const ComposeEvent = eventEditing.screen('ComposeEvent');
export const EventShareScreen = eventEditing.screen('EventShareScreen');
const eventLists = piece(() => import('@/modules/Events/lists'));
export const EventListScreen = eventLists.screen('EventListScreen');
export const InviteUsersList = eventLists.screen('InviteUsersList');
export const PastEvents = eventLists.screen('PastEvents');

// Rides
const rides = piece(() => import('@/modules/Tracking/screens'));
export const ActivityDetails = rides.screen('ActivityDetails');
export const ActivityMapView = rides.screen('ActivityMapView');
export const Compose = rides.screen('Compose');

// Search
const discover = piece(() => import('@/modules/Discover/screens'));
export const DiscoverV2 = discover.screen('DiscoverV2');

// Chat, notifications, contacts
const chat = piece(() => import('@/modules/Chat/screens'));
export const ChatScreen = chat.screen('ChatScreen');
export const Conversation = chat.screen('Conversation');
const notifications = piece(() => import('@/modules/Notifications/screens'));
export const NotificationsScreen = notifications.screen('NotificationsScreen');
const contacts = piece(() => import('@/modules/Contacts/screens'));
export const ContactsScreen = contacts.screen('ContactsScreen');
export const InviteScreen = contacts.screen('InviteScreen');

// Settings
const settings = piece(() => import('@/modules/Settings/screens'));
export const AccountSettingsScreen = settings.screen('AccountSettingsScreen');
export const DeleteAccountScreen = settings.screen('DeleteAccountScreen');
export const FeedbackScreen = settings.screen('FeedbackScreen');
export const GeneralSettingsScreen = settings.screen('GeneralSettingsScreen');
export const HelpCenterScreen = settings.screen('HelpCenterScreen');
export const LanguagesScreen = settings.screen('LanguagesScreen');
export const NotificationSettingsScreen = settings.screen('NotificationSettingsScreen');
export const SettingsComponent = settings.screen('SettingsComponent');
export const UpdatePasswordScreen = settings.screen('UpdatePasswordScreen');
