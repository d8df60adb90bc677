const {
  AndroidConfig,
  CodeGenerator,
  IOSConfig,
  withAndroidManifest,
  withAppDelegate,
  withEntitlementsPlist,
  withInfoPlist,
  withMainActivity,
  withPodfile,
  withProjectBuildGradle,
  withXcodeProject,
} = require('expo/config-plugins');

/**
 * Removes the background mode `fetch`, which the task manager adds. Brumo uses the task manager for positions
 * only and fetches nothing in the background.
 */
const withoutBackgroundFetch = (config) =>
  withInfoPlist(config, ({ modResults, ...others }) => {
    const UIBackgroundModes = modResults.UIBackgroundModes.filter((mode) => mode !== 'fetch');
    return { ...others, modResults: { ...modResults, UIBackgroundModes } };
  });

/**
 * Removes the rights to push messages, Apple's sign-in and web links. Only a paid Apple account can sign them,
 * and with them even the Simulator needs a certificate.
 */
const withoutEntitlements = (config) => withEntitlementsPlist(config, (mod) => ({ ...mod, modResults: {} }));

/**
 * Starts JavaScript when iOS launches Brumo in the background, to continue a ride or for a push message. Expo
 * starts it with the first scene, and in the background iOS connects none. When a scene connects later, it uses
 * the running instance.
 */
const withBackgroundLaunch = (config) =>
  withAppDelegate(config, ({ modResults, ...others }) => {
    const { contents } = CodeGenerator.mergeContents({
      src: modResults.contents,
      newSrc: BACKGROUND_LAUNCH,
      tag: 'background-launch',
      anchor: /return super\.application\(application, didFinishLaunchingWithOptions/,
      offset: 0,
      comment: '//',
    });
    return { ...others, modResults: { ...modResults, contents } };
  });

// In the foreground the scene connects at once. If React Native were already running, it would miss the link that
// launched the application. The default developer menu is nil in release builds.
const BACKGROUND_LAUNCH = `\
    DispatchQueue.main.asyncAfter(deadline: .now() + 2) {
      guard self.window == nil else { return }
      factory.rootViewFactory.initializeReactHost(
        launchOptions: launchOptions,
        bundleConfiguration: factory.bundleConfiguration,
        devMenuConfiguration: RCTDevMenuConfiguration.default() ?? RCTDevMenuConfiguration()
      )
    }`;

/**
 * Lets Branch wait on iPhones until JavaScript listens. Otherwise it would report the link that has started Brumo
 * before its React Native module exists, and the link would be lost.
 */
const withWaitingBranch = (config) =>
  withXcodeProject(config, ({ modResults, ...others }) => {
    const { addResourceFileToGroup, ensureGroupRecursively } = IOSConfig.XcodeUtils;
    ensureGroupRecursively(modResults, 'Resources');
    addResourceFileToGroup({
      filepath: '../config/branch.json',
      groupName: 'Resources',
      isBuildFile: true,
      project: modResults,
    });
    return { ...others, modResults };
  });

/** Leaves out the part of Facebook's package that starts its SDK at every launch. `modules/facebook` replaces it. */
const withoutFacebookLaunch = (config) =>
  withPodfile(config, ({ modResults, ...others }) => {
    const contents = modResults.contents.replace(
      /use_expo_modules!.*/,
      `use_expo_modules!(exclude: ['react-native-fbsdk-next'])`,
    );
    return { ...others, modResults: { ...modResults, contents } };
  });

/**
 * When the system has ended Brumo in the background, Android starts it again with the intent of its first start.
 * Without this, the link or message that was opened then would open once more. The one that is opened now arrives
 * before React Native runs: it would get lost, and Branch's package would crash.
 */
const withCurrentIntent = (config) =>
  withMainActivity(config, ({ modResults, ...others }) => {
    const contents = CURRENT_INTENT.reduce(
      (src, [tag, anchor, offset, newSrc]) =>
        CodeGenerator.mergeContents({ src, newSrc, tag, anchor, offset, comment: '//' }).contents,
      modResults.contents,
    );
    return { ...others, modResults: { ...modResults, contents } };
  });

const CURRENT_INTENT = [
  ['intent-import', /^import android\.os\.Build$/, 0, 'import android.content.Intent'],
  [
    'intent-old',
    /super\.onCreate\(null\)/,
    0,
    `\
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`,
  ],
  [
    'intent-new',
    /^class MainActivity/,
    1,
    `\
  private var hasResumed = false

  override fun onResume() {
    super.onResume()
    hasResumed = true
  }

  override fun onNewIntent(intent: Intent) {
    if (hasResumed) super.onNewIntent(intent) else setIntent(intent)
  }`,
  ],
];

/**
 * Keeps Brumo's activity when the rider changes the text size or the like in Android's settings. Android would make a
 * new one, and then no camera, gallery or cropper opens until Brumo is restarted (expo/expo issue 50386).
 */
const withLastingActivity = (config) =>
  withAndroidManifest(config, ({ modResults, ...others }) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(modResults);
    const kept =
      'density|fontScale|fontWeightAdjustment|locale|layoutDirection|navigation|touchscreen|colorMode';
    activity['android:configChanges'] += `|${kept}`;
    return { ...others, modResults };
  });

/**
 * Google compiles its libraries with a newer Kotlin than React Native's. React Native's compiler can use them, but
 * refuses them without this setting, and the build fails.
 */
const withLaterLibraries = (config) =>
  withProjectBuildGradle(config, ({ modResults, ...others }) => {
    const { contents } = CodeGenerator.mergeContents({
      src: modResults.contents,
      newSrc: LATER_LIBRARIES,
      tag: 'later-libraries',
      anchor: /^apply plugin: "expo-root-project"/,
      offset: 0,
      comment: '//',
    });
    return { ...others, modResults: { ...modResults, contents } };
  });

const LATER_LIBRARIES = `\
subprojects {
  tasks.withType(org.jetbrains.kotlin.gradle.tasks.KotlinCompile).configureEach {
    compilerOptions.freeCompilerArgs.add('-Xskip-metadata-version-check')
  }
}`;

module.exports = {
  withBackgroundLaunch,
  withCurrentIntent,
  withLastingActivity,
  withLaterLibraries,
  withoutBackgroundFetch,
  withoutEntitlements,
  withoutFacebookLaunch,
  withWaitingBranch,
};
