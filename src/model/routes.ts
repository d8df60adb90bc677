/** Screens that a visitor can reach. */
export enum SignedOutRoutes {
  ForgotPassword = 'ForgotPassword',
  Landing = 'Landing',
  Legal = 'Legal',
  Login = 'Login',
  Privacy = 'Privacy',
  Register = 'Register',
  RegisterFacebook = 'RegisterFacebook',
  RegisterEmail = 'RegisterEmail',
}

/**
 * Screens that a signed-in rider can reach. The names travel in share links, so they stay as they are, also where a
 * screen has several: `Profile` and `ProfileGate`, or `Settings`, `SettingsV2` and `More`.
 */
export enum SignedInRoutes {
  // Shell
  Main = 'Main',

  // Posts and feeds
  Post = 'Post',
  Comments = 'Comments',
  Likes = 'Likes',
  Compose = 'Compose',
  HashtagFeed = 'HashtagFeed',
  LocationFeed = 'LocationFeed',
  Report = 'Report',

  // Profiles and garage
  Profile = 'Profile',
  ProfileGate = 'ProfileGate',
  Followers = 'Followers',
  Followings = 'Followings',
  Bio = 'Bio',
  RidingStyles = 'RidingStyles',
  RidingSkills = 'RidingSkills',
  BikeV2 = 'BikeV2',
  AddEditBike = 'AddEditBike',
  AddEditMod = 'AddEditMod',
  AddEditGear = 'AddEditGear',
  GearList = 'GearList',
  WishlistList = 'WishlistList',
  RidesList = 'RidesList',
  ClubsList = 'ClubsList',
  EventList = 'EventList',
  BlockedUsers = 'BlockedUsers',

  // Clubs
  Clubs = 'Clubs',
  Club = 'Club',
  AddEditClub = 'AddEditClub',
  ClubSettings = 'ClubSettings',
  ClubMemberList = 'ClubMemberList',
  ClubInvite = 'ClubInvite',
  ClubInfo = 'ClubInfo',
  ClubAdminLanding = 'ClubAdminLanding',
  ClubManageMembers = 'ClubManageMembers',

  // Events
  EventDetails = 'EventDetails',
  ComposeEvent = 'ComposeEvent',
  EventActivity = 'EventActivity',
  PastReservations = 'PastReservations',
  EventShare = 'EventShare',
  EventInviteUser = 'EventInviteUser',

  // Rides
  ComposeTracking = 'ComposeTracking',
  ActivityDetails = 'ActivityDetails',
  ActivityMapView = 'ActivityMapView',
  PastActivities = 'PastActivities',

  // Chat, notifications, contacts
  Chats = 'Chats',
  Conversation = 'Conversation',
  Notifications = 'Notifications',
  Invite = 'Invite',
  Contacts = 'Contacts',

  // Settings and legal
  Settings = 'Settings',
  SettingsV2 = 'SettingsV2',
  More = 'More',
  AccountSettings = 'AccountSettings',
  GeneralStg = 'GeneralStg',
  NotificationStg = 'NotificationStg',
  LanguagesStg = 'LanguagesStg',
  UpdatePassword = 'UpdatePassword',
  DeleleAccount = 'DeleleAccount',
  HelpCenter = 'HelpCenter',
  ReportBug = 'ReportBug',
  Privacy = 'Privacy',

  // First run
  Onboarding = 'Onboarding',

  // Tabs
  Feed = 'Feed',
  Find = 'Find',

  // Without a screen of their own; old links may still name them
  Bike = 'Bike',
  Collection = 'Collection',
  EditBike = 'EditBike',
  EditProfile = 'EditProfile',
  EditBio = 'EditBio',
  Legal = 'Legal',
  Map = 'Map',
  ProfileV2 = 'ProfileV2',
  RideSummary = 'RideSummary',
  SearchRiders = 'SearchRiders',
  Tutorial = 'Tutorial',
}

/** The tabs along the bottom. */
export enum TabBarRoute {
  FEED = 'Feed',
  CLUBS = 'Clubs',
  PROFILE = 'MyProfile',
  EVENTS = 'Events',
  FIND = 'Find',
  MORE = 'More',
}

/** The stack inside each tab. */
export enum TabBarStack {
  FEED = 'FeedStack',
  CLUB = 'ClubStack',
  PROFILE = 'ProfileStack',
  MAP = 'MapStack',
  FIND = 'FindStack',
  MORE = 'MoreStack',
}

/** The lists of who comes to an event and what they say. */
export enum EventActivityRoute {
  ACCEPTED = 'accepted',
  INTERESTED = 'interested',
  COMMENTS = 'comments',
}

/** What opens once an event is on the screen. */
export enum OnEventNavigateActions {
  rsvpActionSheeet = 'rsvpActionSheeet',
  shareActionSheet = 'shareActionSheet',
}

/** Shows the ride under way: the phone's notification of it opens this. */
export const RIDE_LINK = 'brumo://ride';
