import ExpoModulesCore
import FBSDKCoreKit

private var isStarted = false

/**
 Starts Facebook's SDK when a rider uses it. `react-native-fbsdk-next` would start it at every launch, and
 Facebook would learn of riders who never use it. That part of the package is left out.
 */
public class FacebookModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Facebook")

    // Unlike `initializeSDK`, this also restores the session of an earlier run.
    AsyncFunction("start") { () in
      isStarted = true
      ApplicationDelegate.shared.application(UIApplication.shared, didFinishLaunchingWithOptions: nil)
    }
    .runOnQueue(.main)
  }
}

/** Passes on the links with which Facebook's application returns the result of a sign-in. */
public class FacebookLinks: ExpoAppDelegateSubscriber {
  public func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    return isStarted && ApplicationDelegate.shared.application(app, open: url, options: options)
  }
}
