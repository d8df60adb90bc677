/*
 * Maps each route name of a signed-in rider to its component and, where needed, to a title, a
 * record and navigator options. `title` and `record` are functions of the route's params. The
 * record says whose data a screen shows: a request with the same name and record goes back to the
 * open screen, and one with another record adds a screen. Without a `record`, the open screen is
 * reused and gets the new params. A new name has to be added to `SignedInRoutes` too, or a test in
 * `navigation.test.tsx` fails.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { createShortId } from '@/platform/ids';
import { decodeParam } from '@/shared/navigation/decodeParam';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { getPostTypeName, truncateHeader } from '@/shared/utilities/names';
import { profilePage } from './ProfileNavHeader';
import type { StackRoutes } from './RouteStack';
import * as screens from './screens';
import { TabNavigator } from './TabNavigator';
import { tabHeader } from './tabs';

/** For screens that draw their own header. They reach to the edges of the phone, and handle the safe area themselves. */
const ownHeader: NativeStackNavigationOptions = { headerShown: false, contentStyle: undefined };
/** For forms whose first row has the buttons of a header, and no title. */
const formHeader: NativeStackNavigationOptions = { headerShown: false };
/**
 * Has no key in common with the two header presets, so it can be spread together with either of
 * them in any order.
 */
const noAnimation: NativeStackNavigationOptions = { animation: 'none' };

/**
 * For forms. One that creates something is never gone back to: it may still be sending, and a form that edits would
 * overwrite its record with the new one.
 */
const recordOf = (id: string | null | undefined): string => id ?? createShortId();

/** Every screen of a signed-in rider. */
export const rootRoutes: StackRoutes<SignedInParams> = {
  Main: { screen: TabNavigator, options: { ...ownHeader, ...noAnimation } },

  Chats: { screen: screens.ChatScreen, title: () => I18n.t('client.chat.chatScreenTitle') },
  ActivityDetails: {
    screen: screens.ActivityDetails,
    // A function and not a string, here and below: the text is looked up when the title is needed,
    // in the language of that moment. A plain string would keep the language in which the module
    // was loaded.
    title: () => I18n.t('client.activities.activityDetailsTitle'),
  },
  PastActivities: {
    screen: screens.PastActivities,
    title: () => I18n.t('client.activities.pastActivitiesTitle'),
    options: noAnimation,
  },
  ComposeTracking: {
    screen: screens.Compose,
    // The start identifies a ride that is not saved yet.
    record: ({ initData }) =>
      initData && ('id' in initData ? initData.id : String(initData.timings[0]?.start)),
    options: { ...formHeader, ...noAnimation },
  },
  ActivityMapView: {
    screen: screens.ActivityMapView,
    // Since iOS 26 a swipe anywhere goes back. Here it moves the map, so only one from the edge does.
    options: { ...ownHeader, fullScreenGestureEnabled: false },
  },
  ProfileGate: {
    screen: screens.Profile,
    record: ({ profileId }) => profileId,
    ...profilePage,
  },
  Profile: {
    screen: screens.Profile,
    // One screen for each rider: with `lena` open beneath `tomas`, a request for `lena` goes back
    // to the first screen. `push` adds another one regardless.
    record: ({ profileId }) => profileId,
    ...profilePage,
  },
  Compose: { screen: screens.ComposeScreen, record: ({ postId }) => recordOf(postId) },
  Comments: {
    screen: screens.PostCommentsScreen,
    // The name may be percent-encoded, so it is decoded before it is cut. The other way round,
    // `%20` would count as three characters and could be cut in the middle. `Maximilian of
    // Hillside` becomes `Maximilian of Hil...`; without a name the title is the plain one.
    title: ({ authorName }) =>
      authorName
        ? I18n.t('client.commentsScreen.titleAuthorPost', {
            authorName: truncateHeader(decodeParam(authorName)),
          })
        : I18n.t('client.commentsScreen.title'),
    // The comments of two posts are two screens. `Post` differs: it has no record, so the open one
    // takes over the next post.
    record: ({ postId }) => postId,
  },
  ReportBug: { screen: screens.FeedbackScreen, title: () => I18n.t('client.moreTab.feedbackScreen.title') },
  Followings: { screen: screens.FollowingsScreen, title: () => I18n.t('client.followingsScreen.title') },
  Followers: { screen: screens.FollowersScreen, title: () => I18n.t('client.followersScreen.title') },
  AccountSettings: {
    screen: screens.AccountSettingsScreen,
    title: () => I18n.t('client.moreTab.accountSettingsScreen.header'),
  },
  More: { screen: screens.SettingsComponent, title: () => I18n.t('client.moreTab.settingsScreen.header') },
  Settings: {
    screen: screens.SettingsComponent,
    title: () => I18n.t('client.moreTab.settingsScreen.header'),
  },
  UpdatePassword: {
    screen: screens.UpdatePasswordScreen,
    title: () => I18n.t('client.moreTab.managePasswordScreen.updatePassword'),
  },
  Conversation: { screen: screens.Conversation },
  Notifications: {
    screen: screens.NotificationsScreen,
    title: () => I18n.t('client.notificationsScreen.title'),
  },
  Post: {
    screen: screens.PostScreen,
    // `club-posts` gives `Club post` and `activities` gives `Ride`. The type may be missing, and
    // the title is then `Post`.
    title: ({ postType }) =>
      I18n.t('client.newsFeedTab.postScreenTitle', { postType: getPostTypeName(postType) }),
  },
  Clubs: {
    screen: screens.ClubsScreen,
    title: () => I18n.t('client.clubs.clubsScreen.title'),
    options: tabHeader,
  },
  Club: {
    screen: screens.ClubScreenV2,
    title: () => I18n.t('client.clubs.clubScreen.defaultHeaderTitle'),
    // Clubs link to each other: a club that is already open is gone back to.
    record: ({ clubId }) => clubId,
  },
  AddEditClub: {
    screen: screens.AddEditClubScreenV2,
    // Without `addClub` the form counts as editing, even if it is opened with no params at all.
    title: ({ addClub }) =>
      I18n.t(addClub ? 'client.clubs.addEditClubScreen.addTitle' : 'client.clubs.clubAdminLanding.editClub'),
    // For club `a` the record is `a`, so its open form is found again. A new club has no id, and
    // `recordOf` creates one each time, so two forms for new clubs stay apart.
    record: ({ clubId }) => recordOf(clubId),
  },
  ClubSettings: {
    screen: screens.ClubSettingsScreen,
    // This and the next club pages, down to `ClubManageMembers`, have no `record`. Opened for
    // another club, such a page stays the same screen and gets new params, so it has to follow a
    // change of its params while it is mounted.
    title: () => I18n.t('client.clubs.clubSettingsScreen.header'),
  },
  ClubMemberList: {
    screen: screens.ClubMemberListScreen,
    title: () => I18n.t('client.clubs.memberListScreen.title'),
  },
  ClubInvite: {
    screen: screens.ClubInviteScreen,
    title: () => I18n.t('client.clubs.clubInviteScreen.title'),
  },
  ClubInfo: { screen: screens.ClubInfoScreen, title: () => I18n.t('client.clubs.clubInfoScreen.title') },
  ClubAdminLanding: {
    screen: screens.ClubAdminLandingScreen,
    title: () => I18n.t('client.clubs.clubAdminLanding.title'),
  },
  ClubManageMembers: {
    screen: screens.ClubManageMembersScreen,
    title: () => I18n.t('client.clubs.clubManageMembers.title'),
  },
  Likes: {
    screen: screens.Likes,
    title: () => I18n.t('client.likesScreen.title'),
    record: ({ postId }) => postId,
  },
  // No swipe back: a new rider has to finish the setup. It is dark in both themes.
  Onboarding: {
    screen: screens.Onboarding,
    options: { ...ownHeader, gestureEnabled: false, statusBarStyle: 'light' },
  },
  Privacy: { screen: screens.PrivacyScreen, title: () => I18n.t('client.privacyPage.title') },
  HashtagFeed: {
    screen: screens.HashtagScreen,
    // The `#` is added before the cut and counts towards the limit: `MotorcycleAdventures` becomes
    // `#motorcycleadvent...`. The default value keeps `decodeParam` from getting undefined when
    // the link has no hashtag.
    title: ({ hashtag = '' }) =>
      I18n.t('client.discoverTab.hashtagScreenTitle', {
        hashtag: truncateHeader(`#${decodeParam(hashtag).toLowerCase()}`),
      }),
  },
  LocationFeed: {
    screen: screens.LocationFeedScreen,
    // Decoded first and cut afterwards, as in the other titles: `Kirkby under the Hill` becomes
    // `Kirkby under the ...`, where the space before the dots is the 17th character.
    title: ({ humanized = '' }) => truncateHeader(decodeParam(humanized)),
  },
  BlockedUsers: {
    screen: screens.BlockedUsersList,
    title: () => I18n.t('client.moreTab.settingsScreen.blockedProfiles.header'),
  },
  // A transparent modal over the reported screen.
  Report: {
    screen: screens.ReportScreen,
    options: { ...ownHeader, ...noAnimation, presentation: 'transparentModal' },
  },
  EventDetails: { screen: screens.EventDetails, record: ({ eventId }) => eventId, options: ownHeader },
  // The same page, under the name that mentions use.
  Event: { screen: screens.EventDetails, record: ({ eventId }) => eventId, options: ownHeader },
  ComposeEvent: {
    screen: screens.ComposeEvent,
    // A new event may come without `initData`. The record is then a fresh id, and the form is not
    // gone back to.
    record: ({ initData }) => recordOf(initData?.id),
    options: formHeader,
  },
  EventActivity: {
    screen: screens.EventActivity,
    // `||` and not `??`, since an empty title needs the default too, and a missing one has just
    // become empty. `A%20ride to the lighthouse` is shown decoded and, unlike the names above, is
    // not shortened here.
    title: ({ eventTitle = '' }) => decodeParam(eventTitle) || I18n.t('client.events.activity.title'),
    record: ({ eventId }) => eventId,
  },
  PastReservations: { screen: screens.PastEvents, title: () => I18n.t('client.events.pastEvents.title') },
  EventShare: {
    screen: screens.EventShareScreen,
    title: () => I18n.t('client.events.share.title'),
    record: ({ eventId }) => eventId,
  },
  EventInviteUser: {
    screen: screens.InviteUsersList,
    title: () => I18n.t('client.events.inviteList.title'),
  },
  SettingsV2: {
    screen: screens.SettingsComponent,
    // The third route to this component, after `More` and `Settings`. The three entries are
    // separate, so a change of title or options has to be made in each.
    title: () => I18n.t('client.moreTab.settingsScreen.header'),
  },
  Bio: { screen: screens.BioScreen, title: () => I18n.t('client.profileV2.screenTitles.bio') },
  ClubsList: { screen: screens.ClubsListScreen },
  RidingStyles: {
    screen: screens.RidingStylesScreen,
    title: () => I18n.t('client.profileV2.headings.ridingStyles'),
  },
  RidingSkills: {
    screen: screens.RidingSkillsScreen,
    title: () => I18n.t('client.profileV2.headings.skills'),
  },
  RidesList: { screen: screens.RidesListScreen },
  AddEditBike: {
    screen: screens.AddEditBikeScreen,
    title: () => I18n.t('client.profileV2.screenTitles.bike'),
    // The `productId` identifies a bike that is being edited. A new one has none and gets a form
    // of its own, like the mods and gear below.
    record: ({ productId }) => recordOf(productId),
  },
  AddEditMod: { screen: screens.AddEditModScreen, record: ({ productId }) => recordOf(productId) },
  AddEditGear: { screen: screens.AddEditGearScreen, record: ({ productId }) => recordOf(productId) },
  BikeV2: { screen: screens.BikeScreen, record: ({ productId }) => productId },
  GearList: { screen: screens.GearListScreen, title: () => I18n.t('client.profileV2.screenTitles.gear') },
  WishlistList: {
    screen: screens.WishlistListScreen,
    title: () => I18n.t('client.profileV2.screenTitles.wishlist'),
  },
  EventList: {
    screen: screens.EventListScreen,
    title: () => I18n.t('client.profileV2.screenTitles.eventList'),
  },
  GeneralStg: {
    screen: screens.GeneralSettingsScreen,
    title: () => I18n.t('client.moreTab.settingsScreen.general.header'),
  },
  NotificationStg: {
    screen: screens.NotificationSettingsScreen,
    title: () => I18n.t('client.moreTab.settingsScreen.notificationsHeader'),
  },
  HelpCenter: { screen: screens.HelpCenterScreen, title: () => I18n.t('client.moreTab.helpCenter') },
  DeleleAccount: {
    screen: screens.DeleteAccountScreen,
    title: () => I18n.t('client.moreTab.accountSettingsScreen.deleteAccountScreenTitle'),
  },
  Invite: { screen: screens.InviteScreen, options: ownHeader },
  Contacts: { screen: screens.ContactsScreen, title: () => I18n.t('client.contacts.screenTitle') },
  LanguagesStg: { screen: screens.LanguagesScreen, title: () => I18n.t('client.languages.screenTitle') },
};
