const { existsSync } = require('node:fs');
const {
  withBackgroundLaunch,
  withCurrentIntent,
  withLastingActivity,
  withLaterLibraries,
  withoutBackgroundFetch,
  withoutEntitlements,
  withoutFacebookLaunch,
  withWaitingBranch,
} = require('./config/plugins');

const { env } = process;
const facebookId = env.FACEBOOK_APP_ID ?? '000000000000000';

// The addresses and keys of a real deployment. Without this file, phones use the local services of this
// computer.
const deployment = existsSync(`${__dirname}/config/deployment.json`)
  ? require('./config/deployment.json')
  : undefined;

const fonts = [
  'Overpass-Regular',
  'Overpass-ExtraLight',
  'Overpass-Bold',
  'Overpass-Black',
  'BarlowCondensed-Bold',
];

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Brumo',
  slug: 'brumo',
  scheme: 'brumo',
  version: '1.81.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  userInterfaceStyle: 'automatic',
  backgroundColor: '#121212',
  // The explanations in iOS's questions for permissions. The English ones stand below.
  locales: require('./config/permissionTexts.json'),
  ios: {
    bundleIdentifier: 'com.brumo.app',
    usesAppleSignIn: true,
    associatedDomains: ['applinks:brumo.app.link', 'applinks:brumo-alternate.app.link'],
    googleServicesFile: env.GOOGLE_SERVICES_PLIST ?? './config/GoogleService-Info.dev.plist',
    entitlements: { 'aps-environment': 'development' },
    infoPlist: {
      UIBackgroundModes: ['location', 'remote-notification'],
      // `expo-location` has no option for it.
      NSLocationTemporaryUsageDescriptionDictionary: {
        Ride: 'With an approximate position, Brumo can’t record the route of your ride.',
      },
      // A long press on a picture in a survey offers to save it. Without this text, iOS would then end Brumo.
      NSPhotoLibraryAddUsageDescription: 'Save pictures from web pages.',
      // The screens decide about the status bar. Built with Xcode 27, iOS ignores React Native's `StatusBar`.
      UIViewControllerBasedStatusBarAppearance: true,
    },
  },
  android: {
    package: 'com.brumo.app',
    googleServicesFile: env.GOOGLE_SERVICES_JSON ?? './config/google-services.dev.json',
    adaptiveIcon: {
      backgroundColor: '#B22524',
      foregroundImage: './assets/android-foreground.png',
      monochromeImage: './assets/android-monochrome.png',
    },
    // No backup is needed: riders get their data back from the server when they sign in.
    allowBackup: false,
    // Plugins add these permissions, but Brumo doesn't need them: it only reads contacts, the camera
    // application records the sound, and only a development build draws its menu over other applications.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: ['brumo.app.link', 'brumo-alternate.app.link'].map((host) => ({ scheme: 'https', host })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  experiments: { reactCompiler: true },
  extra: { deployment },
  plugins: [
    // Config plugins run in reverse order: the first one runs last.
    withoutBackgroundFetch,
    withBackgroundLaunch,
    withCurrentIntent,
    withLastingActivity,
    withLaterLibraries,
    ...(deployment ? [] : [withoutEntitlements]),
    // Phones name fonts after their files, and so does `index.html`.
    ['expo-font', { fonts: fonts.map((name) => `./public/fonts/${name}.ttf`) }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 160, backgroundColor: '#B22524' }],
    ['@rnmapbox/maps', {}],
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    // Has to stand before React Native Firebase's messaging, or both set the notification colour.
    [
      'expo-notifications',
      { icon: './assets/notification-icon.png', color: '#B22524', enableBackgroundRemoteNotifications: true },
    ],
    '@react-native-firebase/messaging',
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Brumo shows riders, events and places near you.',
        locationAlwaysAndWhenInUsePermission: 'Brumo records your ride while the screen is off.',
        locationAlwaysPermission: false,
        motionUsagePermission: false,
        isIosBackgroundLocationEnabled: true,
        isAndroidForegroundServiceEnabled: false,
        isAndroidBackgroundLocationEnabled: false,
      },
    ],
    [
      'react-native-fbsdk-next',
      {
        appID: facebookId,
        clientToken: env.FACEBOOK_CLIENT_TOKEN ?? 'development',
        displayName: 'Brumo',
        scheme: `fb${facebookId}`,
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
      },
    ],
    withoutFacebookLaunch,
    'expo-apple-authentication',
    [
      '@config-plugins/react-native-branch',
      {
        apiKey: env.BRANCH_KEY ?? 'key_live_development',
        testApiKey: env.BRANCH_TEST_KEY ?? 'key_test_development',
        enableTestEnvironment: deployment === undefined,
        iosAppDomain: 'brumo.app.link',
      },
    ],
    withWaitingBranch,
    [
      '@sentry/react-native/expo',
      { organization: env.SENTRY_ORG ?? 'brumo', project: env.SENTRY_PROJECT ?? 'app' },
    ],
    [
      'expo-tracking-transparency',
      {
        userTrackingPermission:
          'Facebook asks for it when you sign in that way. It also shows us which invitations bring riders to Brumo.',
      },
    ],
    ['expo-contacts', { contactsPermission: 'Brumo finds the friends who ride.' }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-localization',
      {
        // Otherwise the first start on a Hebrew or Arabic phone mirrors all screens.
        supportsRTL: false,
        // The languages of `src/localization`: iOS shows its own parts, such as the photo picker, in no others.
        supportedLocales: { ios: ['en', 'es', 'de', 'fr', 'pt', 'pl', 'nl', 'it'] },
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose pictures for your posts, your profile and your bikes.',
        cameraPermission: 'Take pictures for your posts, your profile and your bikes.',
        microphonePermission: 'Record the sound of your videos.',
      },
    ],
    '@react-native-community/datetimepicker',
    [
      'expo-build-properties',
      {
        // The local services have no certificate, and Android refuses them to release builds otherwise.
        android: { usesCleartextTraffic: !deployment },
        ios: {
          // Xcode 27 requires it.
          enableSceneSupport: true,
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBMessaging', 'RNFBRemoteConfig', 'RNFBAnalytics'],
        },
      },
    ],
  ],
};
