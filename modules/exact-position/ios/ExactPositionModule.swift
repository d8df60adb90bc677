import CoreLocation
import ExpoModulesCore

/// Asks for the exact position if the rider has allowed only the approximate one. expo-location has no such request.
public final class ExactPositionModule: Module {
  private lazy var manager = CLLocationManager()

  public func definition() -> ModuleDefinition {
    Name("ExactPosition")

    // `purpose` is a key of NSLocationTemporaryUsageDescriptionDictionary. Resolves with whether the position is exact.
    AsyncFunction("request") { (purpose: String, promise: Promise) in
      self.manager.requestTemporaryFullAccuracyAuthorization(withPurposeKey: purpose) { _ in
        promise.resolve(self.manager.accuracyAuthorization == .fullAccuracy)
      }
    }
    .runOnQueue(.main)
  }
}
